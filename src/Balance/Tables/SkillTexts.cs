using System.Globalization;
using Game.InGame.Battle;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>Describes what heroes' skills do at each number of stars, in all languages, and names the heroes' shards.</summary>
/// <param name="names">The heroes' names.</param>
/// <param name="sentences">The sentences from which the descriptions are composed. In them, {w} is who, {o} whose, {s} which number, {v} how much and
/// {t} for how many turns.</param>
sealed class SkillTexts(ContentTexts names, ContentTexts sentences)
{
    const int English = 0;

    /// <summary>Corrects "1 turns", and shortens sentences that follow another one and need not repeat the target.</summary>
    static readonly (string From, string To)[] Joints =
    [
        (" 1 turns", " 1 turn"),
        ("。をスキル", "。スキル"), ("。のスキル", "。スキル"), ("。の", "。"), ("。を", "。"), ("。に", "。さらに"), ("对其造成", "再造成"), ("對其造成", "再造成"),
    ];

    public void AddTo(MadeFiles files) =>
        files.Add("texts/skills.tsv", [["id", .. names.Languages], .. Heroes.SelectMany(Describe)], nameof(Heroes), "or content/skill-sentences.tsv");

    IEnumerable<string[]> Describe(Hero hero)
    {
        string[] name = names[$"Hero_{hero.Id}_name"];
        yield return [$"Hero_{hero.Id}_shards", $"{name[0]}'s Shards", $"{name[1]}のかけら", $"{name[2]}的碎片", $"{name[3]}的碎片"];
        for (int stars = 1; stars <= StarFactors.Length; stars++)
            yield return [$"Skill_{hero.Id}_info_{stars}", .. names.Languages.Select((_, language) => Describe(hero.Skill, stars, language))];
    }

    string Describe(SkillPart[] skill, int stars, int language)
    {
        var phrases = skill.SelectMany((part, i) => Describe(part, skill[..i], stars, language));
        return Joints.Aggregate(string.Join(language == English ? " " : "", phrases), (text, joint) => text.Replace(joint.From, joint.To));
    }

    /// <param name="before">The parts before this one. An enemy that they have named is called "it" or "they" here.</param>
    IEnumerable<string> Describe(SkillPart part, SkillPart[] before, int stars, int language)
    {
        bool isKnown = part.Who >= TargetType.OpSingle && before.Any(other => other.Who == part.Who);
        string target = !isKnown ? $"{part.Who}" : part.Who == TargetType.OpSingle ? "again_one" : "again_many";
        if (part.What == SkillPart.Kind.Effect)
        {
            var kind = SkillTables.Find(part.Effect);
            double percent = Math.Abs(kind.Rates.Concat(kind.Values).ElementAtOrDefault(stars - 1)) / 100.0;
            // A counterattack is as strong as the hit of a piece.
            if (kind.Type == BuffType.Counter) percent = percent * Battle.BattleDamageFormulaParam3 / BattleUtility.Magnificiant;
            int turns = kind.Turns - (kind.Type.CountsInEnemyTurn(onHero: part.Who < TargetType.OpSingle) ? 1 : 0);
            string own = $"{part.Effect}", number = $"Number_{kind.Type}";
            string sentence = sentences.Has(own) || !sentences.Has(number) ? own : kind.IsGood ? "Up" : "Down";
            return [Put(Fill(sentence, percent).Replace("{t}", $"{turns}"), "{s}", number)];
        }
        bool isAgain = part.What == SkillPart.Kind.Blow && before.Any(other => other.What == part.What && other.Who == part.Who);
        string done = Fill(isAgain ? "Blow_again" : $"{part.What}", part.PercentAt(stars));
        return part.Drain == 0 ? [done] : [done, Fill("Drain", part.Drain)];

        string Fill(string sentence, double value) =>
            Put(Put(Find(sentence), "{w}", $"Who_{target}"), "{o}", $"Whose_{target}").Replace("{v}", value.ToString("0.#", CultureInfo.InvariantCulture));
        string Put(string text, string mark, string id) => text.Contains(mark) ? text.Replace(mark, Find(id)) : text;
        string Find(string id) => sentences.Has(id) ? sentences[id][language] : throw new InvalidDataException(
            $"content/skill-sentences.tsv lacks {id}, for a skill with {(part.What == SkillPart.Kind.Effect ? part.Effect : part.What)}.");
    }
}
