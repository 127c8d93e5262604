/*
 * Fills a row from a ranking entry and opens details about its player. Set stores its arguments
 * for the handlers, which are attached once in OnCreated, so Set must run before a press. The
 * ranking card needs a team that the entry lacks, so a tap requests the full player first; the
 * profile button passes the player's id on to ProfileUI.
 */
using Game.Social;
using Game.UI;

namespace Game.Ranking;

/// <summary>A row of the ranking. A tap on it opens the player's ranking card, and its button the profile.</summary>
public sealed partial class RankItem : ListCell
{
    RankingCaetory category;
    OtherPlayerInfo? rankData;
    bool isSelf;
    MenuUIManager menuMgr = null!;

    protected override void OnCreated()
    {
        playerInfoBtn.OnClickExt(OnClickPlayerInfo, UiSound.Select);
        infoBtn.OnClickExt(OnClickInfo, UiSound.Select);
    }

    /// <param name="rankData">Null for the current player if the list has no entry for them.</param>
    public void Set(RankingCaetory category, OtherPlayerInfo? rankData, bool isSelf, MenuUIManager menuMgr)
    {
        this.category = category;
        this.rankData = rankData;
        this.isSelf = isSelf;
        this.menuMgr = menuMgr;
        var own = RankingUtility.GetOwnCard();
        // Without an entry, the name, trophies and medal come from the player's own card, while
        // the rank is passed on as null.
        var shown = rankData ?? own;
        bool isGuild = category == RankingCaetory.Guild;
        bool hasMedal = shown.PvpRanking is >= 1 and <= RankingUtility.Medals;
        // Rank 2, if it has a medal, takes the colour at index 1; rank 0 fails the range check and
        // takes the last colour.
        bgImg.Drawing = new TintedRow(RankColors[hasMedal ? shown.PvpRanking - 1 : RankingUtility.Medals]);
        RankingUtility.LoadClownIcon(shown.PvpRanking, clownIcon);
        rankText.Text = RankingUtility.FormatNumber(rankData?.PvpRanking);
        rankText.Node.Active = !hasMedal;
        // The player's own picture comes from their own card even if the ranking has an entry for
        // them.
        playerIcon.Setup(isSelf ? own.Icon : shown.Icon);
        mainText.Text = isGuild ? Localize("Label_ranking_guild_name") : shown.ShownName;
        subText.Text = RankingUtility.GetLeagueLine(shown.Trophy);
        pointText.Text = RankingUtility.FormatNumber(shown.Trophy);
        infoBtn.Text = Localize(isGuild ? Words.Guild : Words.Profile);
        infoBtn.Interactable = rankData is not null;
    }

    void OnClickPlayerInfo()
    {
        // Without an entry there is no id to request, so the card opens at once with null and
        // shows the attack team.
        if (rankData is null) ShowCard(null, isSelf: true);
        else GetFullPlayerInfo(rankData.Zovid, isSelf);
    }

    void OnClickInfo()
    {
        if (category != RankingCaetory.Guild && rankData is not null) ProfileUI.LookUp(menuMgr, rankData.Zovid);
    }

    /// <summary>Loads a player's team, which the ranking does not contain, and opens the ranking card.</summary>
    void GetFullPlayerInfo(long zovid, bool isSelf)
    {
        var cmd = new GetOtherPlayerInfoCmd { TargetZovidList = { zovid }, WithDefenseTeam = true, WithProfileData = true };
        cmd.Request(menuMgr.DialogMgr, reply =>
        {
            // An empty reply opens no card; if there are several entries, the first is used.
            if (reply.TargetPlayerInfoList is [var card, ..]) ShowCard(card, isSelf);
        });
    }

    void ShowCard(OtherPlayerInfo? card, bool isSelf) => menuMgr.DialogMgr.CreateDialog<DialogPlayerRankingData>(dialog => dialog.Set(card, isSelf));
}
