using Game.Character;

namespace Game.Gacha;

/// <summary>
/// The reveal of a hero: a white shape steps out of the light and gets its colours. Then the name, the stars and the shards appear.
/// </summary>
public sealed partial class CharaResultBehaviour : Component
{
    /// <summary>A hero with at least this many stars is revealed with a fanfare and a voice line.</summary>
    public const int RareStars = 4;

    const string Clip = "gacha_result";
    const double WhiteFadeTime = .4, StarAnimateTime = .1, StarGetTime = .1, StarGetStopTime = .7, StarInterval = .1, TapFadeTime = .3;
    const float StarAnimeSize = 2, GainedStarTurn = -15;

    CharacterTableRecord hero = null!;
    Routine? running;
    int prevRarity, currRarity, shardCount;

    /// <summary>Covers the screen once the reveal of a hero is complete.</summary>
    public Button BtnNext { get; private set; } = null!;

    bool IsNewGet => prevRarity <= 0;

    protected override void OnCreated() => animator.Events.Listen(this, name =>
    {
        switch (name)
        {
            case nameof(CallEnterSe): CallEnterSe(); break;
            case nameof(CallSpine): CallSpine(); break;
            default: running = StartRoutine(CallStars()); break;
        }
    });

    public void Run(CharaResult result)
    {
        Halt();
        hero = Player.Tables.Core.CharacterTable[result.CharaId];
        prevRarity = result.PrevRarity;
        currRarity = Math.Clamp(Math.Max(result.CurrRarity, prevRarity), 1, Stars.Max);
        shardCount = IsNewGet ? 0 : result.ShardNum ?? GetShardsOfCard(result);
        if (currRarity >= RareStars) hero.PlayVoice(VoiceType.Gacha, interrupts: true);
        SetUpHero(isBest: currRarity >= Player.Tables.Chara.MaxRarity);
        animator.Play(Clip, speed: 0);
        running = StartRoutine(Enter());
    }

    /// <summary>Stops the current reveal.</summary>
    public void Halt()
    {
        running?.Stop();
        animator.Speed = 0;
        BtnNext.Node.Active = false;
    }

    static int GetShardsOfCard(CharaResult result) =>
        Player.CharaComp.GetChara(result.CharaId) is { ShardNum: > 0 } ? Player.Tables.Core.CharaRarity.Find(result.CurrRarity)?.TransformRankupItem ?? 0 : 0;

    /// <summary>Plays the hero's entrance. If the figure cannot be loaded, the reveal goes on without it.</summary>
    IEnumerator<Wait> Enter()
    {
        figure.ShowHero(hero.Id, FigureHeight, "win");
        if (figure.Figure is null) yield return Wait.Until(() => figure.Figure is not null || !Host.Assets.IsLoading);
        animator.Speed = 1;
    }

    void CallEnterSe() => SoundEffects.Play(currRarity < RareStars ? "gacha_chara-in_normal" : "gacha_chara-in_rainbow");

    void CallSpine()
    {
        if (figure.Figure is not null) figure.Play("idle");
        Host.Tweens.Start(figure, 1, 0, WhiteFadeTime, white => figure.Flash = white).With(Eases.InQuad);
        ShowArrival();
    }

    IEnumerator<Wait> CallStars()
    {
        attribute.Node.DoPop(0, TapFadeTime);
        for (int i = 0; i < currRarity; i++)
        {
            if (!IsNewGet && i >= prevRarity) yield return ShowGainedStar(AddStar(i));
            else
            {
                yield return Wait.Seconds(StarInterval);
                ShowNormalStar(AddStar(i));
            }
        }
        if (!IsNewGet && currRarity > prevRarity) ShowStarGain();
        ShowPortrait();
    }

    /// <summary>Says that the new stars are those of the player's own hero, and what they are good for.</summary>
    void ShowStarGain()
    {
        int rank = Player.CharaComp.GetChara(hero.Id)?.CharaRank ?? 0, levels = Player.Tables.Core.CharaRarity.GetGainedLevels(prevRarity, currRarity);
        starGain.Text = Localize("Label_summon_stars", Localize(hero.NameId), prevRarity, currRarity) + "\n"
            + DialogCharaRarityUp.DescribeGain(levels, rank, prevRarity, currRarity);
        starGain.Node.DoPop(0, TapFadeTime);
    }

    static void ShowNormalStar(Node star)
    {
        star.Scale = new(StarAnimeSize);
        star.DoSequence().Append(star.DoFade(1, StarAnimateTime)).Call(() => SoundEffects.Play("gacha_star_normal"))
            .Append(star.DoScale(1, StarAnimateTime)).Join(star.DoTurn(0, StarAnimateTime)).Call(() => Twinkle.Flash(star, StarSize * 1.5f));
    }

    static Sequence ShowGainedStar(Node star)
    {
        star.Scale = Vector2.Zero;
        star.Turn = GainedStarTurn;
        return star.DoSequence().Append(star.DoFade(1, StarGetTime)).Join(star.DoScale(StarAnimeSize, StarGetTime).With(Eases.OutElastic))
            .Call(() => SoundEffects.Play("gacha_star_evo")).Call(() => ShowGainedShine(star)).Interval(StarGetStopTime)
            .Append(star.DoScale(1, StarAnimateTime)).Join(star.DoTurn(0, StarAnimateTime));
    }

    void ShowPortrait()
    {
        if (shardCount > 0)
        {
            portrait.Active = true;
            portrait.DoPop(0, TapFadeTime);
            SoundEffects.Play("gacha_hex-icon");
        }
        BtnNext.Node.Active = true;
        BtnNext.Node.Alpha = 0;
        BtnNext.Node.DoFade(1, TapFadeTime);
    }
}
