/*
 * Checks the label and the recovery time of the stamina display for an amount below, at and above
 * the maximum, and that a change shows in the next frame.
 */
using Game.Quest;
using Game.Samples;

namespace Client.Tests;

public class StaminaTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    [InlineData(-1000)]
    public void Stamina_says_when_all_of_it_is_back(int missing)
    {
        using var game = new SampleGame();
        var player = game.Run(() => PlayerManager.Instance.State);
        int most = player.QuestComp.MaxQuestStamina;
        player.Clock.Set(1_000_000);
        player.BaseComp.QuestStamina = most - missing;
        // Recovery starts at this very moment, so two missing points take exactly two full
        // periods.
        player.BaseComp.QuestStaminaUpdateTime = player.CurrentServerTime;
        var counter = game.Run(() => game.Host.Root.Add("Stamina").FromTop(0, 0, 300, 100).Add<Resource>());
        // With -1000 missing, the stamina is 1000 above the maximum, but the label stops at +999
        // and shows no time.
        string text = missing < 0 ? $"<color=#00ff00>+999</color>/{most}" : $"{most - missing}/{most}";
        string time = missing > 0 ? CommonFunc.FormatStaminaTimeStr(missing * player.SystemConst.QuestStaminaRecoveryTime) : "";
        Assert.Equal((text, time), (counter.Node.FindChild<Label>("Num")!.Text, counter.Node.FindChild<Label>("Time")!.Text));

        player.BaseComp.QuestStamina = 1; // the new amount is shown at once, and not only after a second
        game.Step();
        Assert.Equal($"1/{most}", counter.Node.FindChild<Label>("Num")!.Text);
    }
}
