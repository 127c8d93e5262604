namespace Game.Character;

/// <summary>What is sent to the server: the roles of the teams, a new team and, when the player leaves, all changes.</summary>
partial class DeckEditMenu
{
    /// <summary>What a team is for: quests, attacks in the arena, or its defence.</summary>
    enum QuestMode { Quest, Pvp, Defense }

    /// <summary>The id of the team for each mode.</summary>
    Dictionary<QuestMode, int> roles = [];

    static Dictionary<QuestMode, int> SavedRoles => new()
    {
        [QuestMode.Quest] = Player.BaseComp.QuestDeckId, [QuestMode.Pvp] = Player.BaseComp.PvpDeckId, [QuestMode.Defense] = Player.BaseComp.DefenseDeckId,
    };

    /// <summary>Returns the team for a role. If none has been chosen, it is the team for the arena's defence.</summary>
    Deck? GetHolder(QuestMode role) => decks.Find(deck => deck.DeckId == (roles[role] > 0 ? roles[role] : roles[QuestMode.Defense]));

    void AssignRole(QuestMode role)
    {
        if (Deck.ToDeckData().HasAnyChara) roles[role] = Deck.DeckId;
        else ShowPopupMsg(Words.TeamNeedsHero);
        ShowAroundPage();
    }

    void OnAddDeckNumBtnClicked()
    {
        var cmd = new ExtendDeckCmd { Num = 1 };
        var answer = cmd.Check(Player).ResultCode;
        if (answer != Result.Ok)
        {
            DlgMgr.CreateOkDialog("", Localize(answer == Result.YouCantExtendDeckToTheNumber ? Words.AllTeamsBought : "GemIsNotEnough"));
            return;
        }
        string question = $"{Localize(Words.NewTeamQuestion)}\n{Localize("Label_team_price", Player.CharaComp.GetDeckPrice(cmd.Num))}";
        DlgMgr.CreateYesNoDialog(Localize(Words.OneMoreTeam), question, () => cmd.Request(DlgMgr, _ => deckNumText.Node.DoPop(1.6f, .4)));
    }

    void OnBackBtnClicked()
    {
        bool hasUnwornPiece = decks.Any(deck => deck.Chara.Zip(deck.Equip).Any(place => place is (0, not 0)));
        if (hasUnwornPiece) DlgMgr.CreateDialog<DialogDeckEditReport>(dialog => dialog.Set(() => StartRoutine(DeckUpload())));
        else StartRoutine(DeckUpload());
    }

    /// <summary>
    /// Sends the changes and leaves. If the server refuses them, the player chooses between continuing to edit and leaving without them.
    /// </summary>
    IEnumerator<Wait> DeckUpload()
    {
        int Changed(QuestMode role) => roles[role] == SavedRoles[role] ? 0 : roles[role];
        var changed = decks.Where(deck => !deck.IsTheSame(new(Player.CharaComp.GetDeck(deck.DeckId)!))).Select(deck => deck.ToDeckData());
        var cmd = new SetDeckCmd
        {
            UpdateDeckList = { changed },
            QuestDeckId = Changed(QuestMode.Quest),
            PvpDeckId = Changed(QuestMode.Pvp),
            DefenseDeckId = Changed(QuestMode.Defense),
        };

        bool hasChanges = !cmd.Equals(new SetDeckCmd());
        var result = hasChanges ? cmd.Check(Player).ResultCode : Result.Ok;
        if (hasChanges && result == Result.Ok)
        {
            var request = cmd.RequestResult(DlgMgr);
            yield return request.Wait();
            if (request.IsLogout) yield break;
            result = request.Result;
        }
        if (result == Result.Ok) CloseAllMenu();
        else DlgMgr.CreateYesNoDialog("", $"{Localize($"{result}")}\n\n{Localize("Label_team_not_saved")}", CloseAllMenu, null,
            yesText: "Label_team_leave", noText: "Label_team_stay");
    }

    /// <summary>Closes the editor, after its picker if one is still open or sliding away. Nothing can be edited in the meantime.</summary>
    void CloseAllMenu()
    {
        CharaVoice.Stop();
        EnableInput(false);
        MenuMgr.Back(() => this.Alive?.CloseUi());
    }
}
