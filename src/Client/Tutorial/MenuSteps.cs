using Game.Story;

namespace Game.Tutorial;

/// <summary>The step for summoning. It begins when the player has just opened the summoning.</summary>
sealed class GachaCommand : StepCommand
{
    protected override string LogName => "Gacha";

    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        Log.Debug("WaitGachaUI");
        yield return WaitFor(StepReport.GachaMenuOpened);
        yield return PressOffered(StepReport.DrawAccepted);
        Log.Debug("WaitGachaResult");
        yield return WaitFor(StepReport.GachaResultOpened, () => IsIn(SceneType.GachaScene));
        yield return PressOffered(StepReport.GardenLoaded);
        yield return AwaitSceneChange();
    }
}

/// <summary>The step for choosing a quest. It begins when the quest menu has just been opened.</summary>
sealed class QuestSelectCommand : StepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        bool hasTeam = Player.CharaComp.DeckList.Any(deck => deck.HasAnyChara);
        Engine.Variables[StoryCommands.DeckEditVariable] = hasTeam;
        Log.Debug($"DeckEdit({hasTeam})");
        Log.Debug("WaitQuestUI");
        yield return WaitFor(StepReport.AreasShown);
        yield return PressOffered(StepReport.StagesShown);
        yield return PressOffered(StepReport.PreparationShown);
    }
}

sealed class DeckEditCommand : StepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return Press(TargetNames.EditButton, StepReport.FirstDeckShown, AttentionDirection.Down);
        yield return PressOffered(StepReport.AutoEditOpened);
        yield return PressOffered(StepReport.FirstDeckShown);
        yield return PressClose(StepReport.PreparationShown);
    }
}

/// <summary>
/// The step for a battle. A lost battle is repeated from its result screen. If the player leaves without an accepted win, the step ends in the garden
/// and is given up.
/// </summary>
sealed class BattleCommand : StepCommand
{
    protected override string LogName => nameof(BattleCommand);

    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return Press(TargetNames.StartButton, StepReport.BattleStarted);
        Log.Debug("BattleStart");
        yield return WaitFor(StepReport.WinAccepted, () => IsIn(SceneType.CoreGame));
        Log.Debug("BattleEnd");
        yield return WaitFor(StepReport.WinScreenOpened);
        yield return PressOffered(StepReport.GardenLoaded);
        yield return AwaitSceneChange();
    }
}

sealed class StrengthCommand : StepCommand
{
    protected override string LogName => nameof(StrengthCommand);
    public override bool KeepsPreviousLine => true;

    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return Press(TargetNames.Character, StepReport.CharaListOpened);
        yield return PressOffered(StepReport.GrowthOpened);
        Log.Debug("StrengthCommand:TapLevelUp");
        yield return Press(TargetNames.LevelUpButton, StepReport.LevelUpAccepted);
        yield return PressClose(StepReport.GrowthClosed);
        yield return PressClose(StepReport.CharaListClosed);
    }
}
