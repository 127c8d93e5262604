/*
 * Collects the gifts of one letter or of the whole current category. OnGetMailItem and OpenAllMail
 * both start the coroutine Take and differ in the receipt dialog that they hand to it. Take notes
 * the player's heroes, sends the request and waits, then uses up drinks, reveals heroes and shows
 * the receipt, in this order. The heroes have to be noted before the request, because the reveal
 * and the receipt compare the gifts with them.
 */
using Game.Gacha;
using Game.Item;
using Tavix.Language;
using static Game.Social.MailBoxUtility;

namespace Game.Social;

/// <summary>Takes the gifts of letters: the request, the drinks that are used at once, the reveal of heroes, and the receipt.</summary>
partial class MailBoxMenu
{
    /// <summary>The result of taking gifts.</summary>
    /// <param name="OldRoster">The player's heroes before the request.</param>
    /// <param name="IsWhole">Whether the gifts of all requested letters could still be taken.</param>
    sealed record Taken(List<ObjData> Gifts, Dictionary<int, CharaDataForCheck> OldRoster, bool IsWhole);

    /// <param name="onFin">Runs when the gifts have been taken or refused.</param>
    public void OnGetMailItem(MailDataEx mail, Action? onFin = null)
    {
        // A letter that has expired by the local check is refused without a request. Take handles
        // a refusal by the server.
        if (IsValidMail(mail)) StartRoutine(Take([mail], taken => DlgMgr.CreateDialog<DialogReceiveItem>(dialog =>
            dialog.Set(taken.Gifts, taken.OldRoster)), onFin));
        else ShowTooLate(onFin);
    }

    void OpenAllMail()
    {
        // Read now, because the player could switch tabs before the receipt is shown.
        string category = curCategory.Description();
        // Letters without gifts are marked too, so collecting also clears the unread ones.
        SetMailRead(curMailDataList);
        Refresh();
        var mails = curMailDataList.FindAll(HasItemToTake);
        if (mails.Count > 0) StartRoutine(Take(mails, taken => DlgMgr.CreateDialog<DialogOpenAllMail>(dialog =>
            dialog.Set(taken.Gifts, taken.OldRoster, Localize(taken.IsWhole ? Words.LettersCollected : Words.RestOfLettersCollected, category)))));
        else
        {
            TipPopup.Instance.ShowDialogMessage(Localize(Words.NothingToCollect, category), ToastTime);
            // Marking letters as read can change the badge even if there was nothing to take. In
            // the other branch, Take triggers this event.
            GameEvent.Trigger(GameEventData.MailTook);
        }
    }

    IEnumerator<Wait> Take(List<MailDataEx> mails, Action<Taken> showReceipt, Action? onFin = null)
    {
        var roster = CharaDataForCheck.GetCharaRarityDict(Player);
        var request = new TakeMailsCmd { Mails = { mails.Select(mail => mail.Id) } }.RequestResult(DlgMgr);
        yield return request.Wait();
        // After a logout nothing more happens here, and onFin does not run either.
        if (request.IsLogout) yield break;

        // The server can report expired letters and still have taken others. If 3 of 5 were taken,
        // the result is an error with 3 ids, which has to lead to the receipt and not to a
        // refusal.
        bool isPartlyTaken = request is { Result: Result.MailIsExpired, ResponseData.TakenMails.Count: > 0 };
        if (request.Result == Result.MailIsExpired && !isPartlyTaken) ShowTooLate();
        else if (request.IsError && !isPartlyTaken) DlgMgr.CreateOkDialog(request.Result);
        else
        {
            var ids = request.ResponseData!.TakenMails;
            // The reply names only ids, so the gifts are looked up in the requested letters. An id
            // that is not among them adds nothing.
            var gifts = ObjData.Merge(ids.SelectMany(id => mails.Find(mail => mail.Id == id)?.GetAttachments() ?? []));
            foreach (int id in ids) SendMailEvent(id);
            yield return StartRoutine(PlayerManager.Instance.Player.UseGeneralItemsOnlyAuto(gifts, DlgMgr));
            var heroes = gifts.FindAll(gift => gift.Type == ObjType.Chara);
            if (heroes.Count > 0) yield return StartRoutine(DoGetCharaAnimation(roster, heroes));
            showReceipt(new(gifts, roster, IsWhole: !isPartlyTaken && ids.Count == mails.Count));
        }
        onFin?.Invoke();
        Refresh();
        GameEvent.Trigger(GameEventData.MailTook);
    }

    /// <summary>
    /// Joins both callbacks into one, with Refresh first. If onFin is null, Refresh remains alone.
    /// Take passes none, since it calls its own onFin later.
    /// </summary>
    void ShowTooLate(Action? onFin = null) =>
        DlgMgr.CreateOkDialog(Localize(Words.TooLate), Localize(Words.LetterHasExpired), Refresh + onFin, okText: Words.CollectLettersOk);

    /// <summary>Reveals the new heroes. The reveal is a menu, so an open letter has to close first.</summary>
    IEnumerator<Wait> DoGetCharaAnimation(Dictionary<int, CharaDataForCheck> roster, List<ObjData> heroes)
    {
        var rarities = roster.ToDictionary(known => known.Key, known => known.Value.Rarity);
        List<CharaResult> results = [];
        foreach (var hero in heroes)
        {
            int before = rarities.GetValueOrDefault(hero.Id);
            // An unknown hero has 0 before. A hero owned at 5 and received at 3 gives 3 and 3, so
            // the reveal does not show a fall in rarity.
            results.Add(new(hero.Id, PrevRarity: Math.Min(before, hero.Num), CurrRarity: hero.Num));
            // Carried on for a hero that comes twice: after a first gift of 3, the second one
            // starts from 3 and not from 0.
            rarities[hero.Id] = Math.Max(before, hero.Num);
        }
        bool isOver = false;
        DlgMgr.Enable(false);
        MenuMgr.CreateMenuUi<GachaGetCharaMenu>(reveal => reveal.SetResult(() => isOver = true, results));
        // The reveal sets the flag through its callback. Take waits for this routine, so the
        // receipt comes after the reveal.
        yield return Wait.Until(() => isOver);
        DlgMgr.Enable(DlgMgr.HasDialog);
    }
}
