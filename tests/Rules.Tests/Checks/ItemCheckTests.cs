/*
 * Fixes the result codes of requests about items and the shop, the growth of heroes, gacha draws,
 * mail and chat. The rows are grouped by subject into four sets, which one test method hands to
 * Cases.Check. Many rows come in pairs on either side of a limit, one that just passes and one
 * that just fails, so a changed price or limit in the tables shows up here. The helpers create the
 * states that the settled player doesn't have, such as full stamina, a scheduled gacha or an exact
 * purse.
 */
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Checks;

public class ItemCheckTests
{
    /// <summary>
    /// The first two are ids of general items and the other three are master ids of gachas, so
    /// their numbers may overlap without a clash.
    /// </summary>
    const int Drink = 11, StrongDrink = 14, Moon = 2, Blossom = 3, Wish = 6;

    static readonly RequestGachaCmd draw = new() { MasterId = Moon, CostType = GachaCostType.Gem };
    static readonly LevelUpCharaCmd level = new() { MasterId = 10001, TargetLevel = 3 };

    /// <summary>
    /// Stamina that is exactly at the maximum still allows a drink; the row that adds one more
    /// point is the one that is refused.
    /// </summary>
    static void Fill(PlayerState p) => p.BaseComp.QuestStamina = p.QuestComp.MaxQuestStamina;
    /// <summary>
    /// The period begins now and ends one unit later, which is enough because the check runs at the
    /// same server time. A request must name both the entry's id, 7, and the master that is
    /// scheduled under it.
    /// </summary>
    static void Schedule(PlayerState p, int master) =>
        p.OpDataComp.OpGachaList.Put(new() { Id = 7, MasterId = master, Enabled = true, StartTime = p.CurrentServerTime, EndTime = p.CurrentServerTime + 1 });
    /// <summary>
    /// Works for ids without master data too. Item 999 gives ItemNotEnough while the player has
    /// none and MasterDataError once it is given, so the stock is tested before the tables.
    /// </summary>
    static void Give(PlayerState p, int item) => p.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = item, Num = 1 });
    /// <summary>
    /// Leaves exactly the price of the two steps 1 to 2 and 2 to 3, so that one rice or one mana
    /// less must fail. The starting levels listed here have to match the target level of the shared
    /// level command.
    /// </summary>
    static void PutPriceIntoPurse(PlayerState p)
    {
        // The hero goes from level 1 to 3.
        var steps = new[] { 1, 2 }.Select(from => p.Tables.Core.LevelUpSetting[from]).ToList();
        (p.BaseComp.Rice, p.BaseComp.Mana) = (steps.Sum(step => step.Cost), steps.Sum(step => step.RequiredExp));
    }
    /// <summary>
    /// Num is left out and so is 0: the entry is there, but holds nothing.
    /// </summary>
    static void LoseHerbs(PlayerState p) => p.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = 18 });

    /// <summary>
    /// The player owns two drinks, so two pass and three don't. In the shop both amounts of SetGems
    /// count together: five of item 11 pass with 30 and 20, and fail with 30 and 19. The purchase
    /// limit of that item is 5, since five pass at once but two more after four don't. For
    /// int.MaxValue pieces the price must not wrap round to something that the player can pay.
    /// </summary>
    public static Cases Items => new()
    {
        { Result.Ok, new UseGeneralItemCmd { ItemId = Drink, ItemNum = 2 } },
        { Result.ItemNotEnough, new UseGeneralItemCmd { ItemId = Drink, ItemNum = 3 } },
        { Result.InvalidRequest, new UseGeneralItemCmd { ItemId = Drink, ItemNum = -1 } },
        { Result.ItemNotEnough, new UseGeneralItemCmd { ItemId = 999, ItemNum = 1 } },
        { Result.MasterDataError, new UseGeneralItemCmd { ItemId = 999, ItemNum = 1 }, p => Give(p, 999) },
        { Result.InvalidRequest, new UseGeneralItemCmd { ItemId = 41, ItemNum = 1 } }, // tokens are used elsewhere
        { Result.Ok, new UseGeneralItemCmd { ItemId = Drink, ItemNum = 1 }, Fill },
        { Result.StaminaIsAlreadyFull, new UseGeneralItemCmd { ItemId = Drink, ItemNum = 1 }, Fill, p => p.QuestComp.ChangeQuestStamina(1) },
        { Result.Ok, new UseGeneralItemCmd { ItemId = StrongDrink, ItemNum = 1 }, Fill },
        { Result.Ok, new UseGeneralItemCmd { ItemId = 21, ItemNum = 1 }, Fill },

        { Result.Ok, new ShopPurchaseItemCmd { Id = 11, Num = 5 }, p => p.SetGems(30, 20) },
        { Result.GemsNotEnough, new ShopPurchaseItemCmd { Id = 11, Num = 5 }, p => p.SetGems(30, 19) },
        { Result.GemsNotEnough, new ShopPurchaseItemCmd { Id = 21, Num = int.MaxValue } },
        { Result.ShopExceedMaxPurchaseNum, new ShopPurchaseItemCmd { Id = 11, Num = 2 },
            p => p.ItemComp.ShopPurchaseRecordList.Put(new() { Id = 11, CurNum = 4 }) },
        { Result.Ok, new ShopPurchaseItemCmd { Id = 21, Num = 30 } }, // without a limit
        { Result.InvalidRequest, new ShopPurchaseItemCmd { Id = 11, Num = 0 } },
        { Result.MasterDataError, new ShopPurchaseItemCmd { Id = 999, Num = 1 } },
    };

    /// <summary>
    /// Level 20 is the highest that this hero can reach now, and a target equal to the present
    /// level is refused as invalid. When rice and herbs are both missing, rarity reports the
    /// resources first, which is the reverse of the order for building tasks.
    /// </summary>
    public static Cases Growth => new()
    {
        { Result.Ok, level, PutPriceIntoPurse },
        { Result.ResourcesNotEnough, level, PutPriceIntoPurse, p => p.BaseComp.Rice-- },
        { Result.ResourcesNotEnough, level, PutPriceIntoPurse, p => p.BaseComp.Mana-- },
        { Result.CharaNotExists, new LevelUpCharaCmd { MasterId = 10003, TargetLevel = 2 } },
        { Result.LevelUpTargetLevelIsInvalid, new LevelUpCharaCmd { MasterId = 10001, TargetLevel = 1 } },
        { Result.Ok, new LevelUpCharaCmd { MasterId = 10001, TargetLevel = 20 } },
        { Result.YouCantLevelUpToTargetLevel, new LevelUpCharaCmd { MasterId = 10001, TargetLevel = 21 } },
        { Result.Ok, new RankUpCharaCmd { MasterId = 10001 } },
        { Result.CharaShardNotEnough, new RankUpCharaCmd { MasterId = 10001 }, p => p.CharaComp.GetChara(10001)!.ShardNum = 9 },
        { Result.CharaAlreadyInMaxRank, new RankUpCharaCmd { MasterId = 10001 }, p => p.CharaComp.GetChara(10001)!.CharaRank = 5 },
        { Result.Ok, new RarityUpCharaCmd { MasterId = 10001 } },
        { Result.ResourcesNotEnough, new RarityUpCharaCmd { MasterId = 10001 }, p => p.BaseComp.Rice = 0, LoseHerbs },
        { Result.MaterialNotEnough, new RarityUpCharaCmd { MasterId = 10001 }, LoseHerbs },
        { Result.CharaAlreadyInMaxRarity, new RarityUpCharaCmd { MasterId = 10001 }, p => p.CharaComp.GetChara(10001)!.Rarity = 5 },
    };

    /// <summary>
    /// For a draw with gems only the first amount of SetGems counts: 20 and 30 pass, but 19 and 30
    /// fail although 49 are there. Master 4 is open only through its scheduled entry, and entry 7
    /// doesn't open master 5. Blossom can be drawn once without payment, until a time for the last
    /// free draw is recorded. A redraw that is still waiting on Wish blocks a draw from Moon too,
    /// even when its stored list is empty.
    /// </summary>
    public static Cases Gacha => new()
    {
        { Result.Ok, draw, p => p.SetGems(20, 30) },
        { Result.GemsNotEnough, draw, p => p.SetGems(19, 30) },
        { Result.GemsNotEnough, new RequestGachaCmd(draw) { PlayType = GachaPlayType.TenGacha }, p => p.SetGems(449, 0) },
        { Result.ItemNotEnough, new RequestGachaCmd(draw) { CostType = GachaCostType.GeneralItem } },
        { Result.InvalidRequest, new RequestGachaCmd(draw) { MasterId = Blossom } }, // takes tickets only
        { Result.MasterDataError, new RequestGachaCmd(draw) { MasterId = 99 } },
        { Result.EventIsEnded, new RequestGachaCmd(draw) { MasterId = 1 } }, // the tutorial's
        { Result.EventIsEnded, new RequestGachaCmd(draw) { MasterId = 4 } },
        { Result.Ok, new RequestGachaCmd(draw) { Id = 7, MasterId = 4 }, p => Schedule(p, 4) },
        { Result.EventIsEnded, new RequestGachaCmd(draw) { Id = 7, MasterId = 5 }, p => Schedule(p, 4) },
        { Result.Ok, new RequestGachaCmd { MasterId = Blossom } },
        { Result.InvalidRequest, new RequestGachaCmd { MasterId = Blossom, PlayType = GachaPlayType.TenGacha } },
        { Result.InvalidRequest, new RequestGachaCmd { MasterId = Blossom },
            p => p.GachaComp.GachaList.Put(new() { MasterId = Blossom, LastPlayFreeGachaTime = 1 }) },
        { Result.InvalidRequest, draw, p => p.GachaComp.GachaList.Put(new() { Id = 7, MasterId = Wish, LastRedrawData = "[]" }) }, // one thing after the other
        { Result.InvalidRequest, new GetGachaRewardCmd { MasterId = Wish } },
        { Result.InvalidRequest, new RequestTutorialGachaCmd() },
    };

    /// <summary>
    /// A list of mails passes if at least one of them can be taken; a single mail shows its own
    /// reason for refusal. The limit for protected mails is 20: 18 kept ones and mail 2 make 19, so
    /// mail 1 is the twentieth and passes, while with 19 kept ones it would be the twenty-first.
    /// </summary>
    public static Cases MailAndChat => new()
    {
        { Result.Ok, new TakeMailsCmd { Mails = { 1, 2, 3, 9 } }, Mails },
        { Result.MailIsAlreayTaken, new TakeMailsCmd { Mails = { 2 } }, Mails },
        { Result.MailIsExpired, new TakeMailsCmd { Mails = { 3 } }, Mails },
        { Result.MailsAreNotExist, new TakeMailsCmd { Mails = { 9 } }, Mails },
        { Result.MailsAreNotExist, new TakeMailsCmd() },
        { Result.Ok, new DeleteMailsCmd { Mails = { 1, 2, 3 } }, Mails },
        { Result.MailsAreNotExist, new DeleteMailsCmd { Mails = { 9 } }, Mails },
        { Result.MailsAreNotExist, new SetMailsProtectedCmd { UncheckedList = { 9 } }, Mails },
        { Result.Ok, new SetMailsProtectedCmd { CheckedList = { 1 } }, p => KeepMails(p, 18) },
        { Result.InvalidRequest, new SetMailsProtectedCmd { CheckedList = { 1 } }, p => KeepMails(p, 19) },

        { Result.NothingChanged, new SetChatChannelCmd() },
        { Result.InvalidRequest, new SetChatChannelCmd { ChatChannel = (ChatChannelType)99 } },
        { Result.Ok, new SendChatMessageCmd { Message = new('a', 100) } },
        { Result.InvalidRequest, new SendChatMessageCmd { Message = new('a', 101) } },
        { Result.InvalidRequest, new SendChatMessageCmd { Message = "\u200b\u3164 \u2800\ufe0f" } }, // none of these can be seen
        { Result.InvalidRequest, new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = 999 } },
    };

    /// <summary>
    /// Mail 2 is protected as well, so the player ends up with one protected mail more than num.
    /// The ids start at 10 to stay clear of those that Mails uses and of 9, which must remain
    /// unknown.
    /// </summary>
    static void KeepMails(PlayerState p, int num)
    {
        Mails(p);
        for (int id = 10; id < 10 + num; id++) p.OpDataComp.MailListEx.Put(new() { Id = id, SendTime = 1, Protected = 1 });
    }

    /// <summary>
    /// Mail 1 can be taken, mail 2 has been taken already and is protected, and mail 3 was sent so
    /// long ago that it has expired.
    /// </summary>
    static void Mails(PlayerState p)
    {
        const string gift = """[{"Type":3,"Num":100}]""";
        p.OpDataComp.MailListEx.Put(new() { Id = 1, SendTime = p.CurrentServerTime, Attachments = gift });
        p.OpDataComp.MailListEx.Put(new() { Id = 2, SendTime = p.CurrentServerTime, Attachments = gift, TakenTime = 1, Protected = 1 });
        p.OpDataComp.MailListEx.Put(new() { Id = 3, SendTime = 1, Attachments = gift });
    }

    [Theory, MemberData(nameof(Items)), MemberData(nameof(Growth)), MemberData(nameof(Gacha)), MemberData(nameof(MailAndChat))]
    public void Requests_about_items_growth_gacha_mail_and_chat_are_checked(Result expected, ICheckedCmd cmd, Action<PlayerState> given) =>
        Cases.Check(expected, cmd, given);
}
