namespace Game.Battle.Effects;

/// <summary>The sounds of a battle. Seven pieces that land together play one hit sound, not one that is seven times as loud.</summary>
public sealed class BattleSounds : Component
{
    static readonly string[] Hits =
        ["enemy_hit", "enemy_hit_rnd01", "enemy_hit_rnd02", "enemy_hit_rnd03", "enemy_hit_rnd04", "enemy_hit_rnd05", "enemy_hit_rnd06"];
    /// <summary>The clips for the steps of a cascade, starting with the second. The last clip is also used for all further steps.</summary>
    static readonly string[] Combos = ["block_piece_combo", "block_piece_combo_rnd01", "block_piece_combo_rnd02", "block_piece_combo_rnd03"];
    /// <summary>Played together with the last clip above, for the sixth step and for all further ones.</summary>
    static readonly string[] TopCombos = ["block_piece_combo_top01", "block_piece_combo_top02"];
    /// <summary>The clips for a match, by its length, starting with three pieces. The last clip is also used for all longer ones.</summary>
    static readonly string[] Matches = ["block_piece_3match", "block_piece_4match", "block_piece_5match"];
    static readonly string[] Others =
    [
        "block_piece_swipe", "block_piece_shoot", "block_piece_a", "block_piece_b", "block_superpiece_appear", "sp_increase", "enemy_death",
        "enemy_boss_landing", "enemy_boss_death", "enemy_last_blow", "player_energy_full", "player_energy_release", "player_skill_active",
        "item_pickup_common", UiSound.Error,
    ];

    TimeSpan lastHit;

    protected override void OnCreated() => Prepare(AudioType.SE, [.. Hits, .. Combos, .. TopCombos, .. Matches, .. Others]);

    /// <summary>Loads sounds in advance, so that even the first one plays on time.</summary>
    public void Prepare(AudioType type, IEnumerable<string> keys)
    {
        foreach (string key in keys.Distinct().Where(key => key != ""))
            SoundManager.Existing?.LoadAudio(SoundManager.CLIP_NAME_PREFIX + key, AudioGroup.DEFAULT, type, static _ => { });
    }

    /// <summary>Plays a clip. An empty key plays nothing.</summary>
    public void Play(string key) => SoundEffects.Play(key);

    /// <summary>Plays one of the clips for a blow. All blows of a frame are heard as one.</summary>
    public void PlayHit()
    {
        if (lastHit == Host.RealTime.Now) return;
        lastHit = Host.RealTime.Now;
        Play(Hits[GameHost.Current.Random.Next(Hits.Length)]);
    }

    public void PlayCombo(int count)
    {
        int step = count - 2, top = step - Combos.Length;
        Play(Combos[Math.Clamp(step, 0, Combos.Length - 1)]);
        if (top >= 0) Play(TopCombos[Math.Min(top, TopCombos.Length - 1)]);
    }

    public void PlayMatch(int length) => Play(Matches[Math.Clamp(length - 3, 0, Matches.Length - 1)]);
}
