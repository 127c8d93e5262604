using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The monsters that quests are made from, the places where they stand, and the battle's constants.</summary>
static class MonsterTables
{
    static readonly JsonSerializerOptions Writing = new() { Converters = { new Places() } };

    public static void AddTo(MadeFiles files)
    {
        files.Add(Monsters.Select((monster, i) => new MonsterTableLine
        {
            Id = i + 1,
            No = i + 1,
            NameId = $"Monster_{i + 1}_name",
            Rarity = monster.Rarity,
            Attribute = (int)monster.Color,
            ActiveSkill = monster.Skill,
            BodySize = monster.Species.Size,
        }), nameof(Monsters));
        string formations = JsonSerializer.Serialize(new { Formation = Formations }, Writing);
        files.AddAs("system_const.battle", Constants.Join(Battle, new() { BattleFormation = formations }), nameof(Battle), nameof(Formations));
    }

    /// <summary>Writes coordinates with a decimal place, even if they are whole numbers.</summary>
    sealed class Places : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();
        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
            writer.WriteRawValue(value.ToString("0.0###", CultureInfo.InvariantCulture));
    }
}
