namespace Game.Battle.Results;

partial class ResultMenu
{
    /// <summary>The player may still be clicking through the closing story, or be reaching for one of the battle's buttons.</summary>
    const float GuardSeconds = 1.5f;
    const float ButtonsTop = 1726, AnswerWidth = 450, OnlyAnswerWidth = 500, AnswerInset = 60;

    GelButton retry = null!;

    protected GelButton Ok { get; private set; } = null!;

    /// <summary>Whether trying again is the main button, as after a defeat. After a win, the main button leads on.</summary>
    protected virtual bool IsRetryLikely => false;

    /// <summary>Builds everything that lies below the buttons.</summary>
    protected abstract void BuildPicture();

    protected sealed override void Build()
    {
        base.Build();
        BuildPicture();
        Ok = AddButton("ButtonOk", "Common_btn_ok", isMain: !IsRetryLikely);
        retry = AddButton("ButtonRetry", IsRetryLikely ? "Label_battle_try_again" : "Label_battle_again", isMain: IsRetryLikely);
        Ok.IgnoreHastyClicks(GuardSeconds);
        retry.IgnoreClicks(GuardSeconds); // it begins and pays for another battle, so not even a click after a move counts
        retry.Node.Active = false;
        ArrangeButtons();
    }

    GelButton AddButton(string name, string textId, bool isMain) =>
        Node.Add(name).AddButton(isMain ? Role.Primary : Role.Secondary, Localize(textId));

    protected void ArrangeButtons()
    {
        foreach (var answer in new[] { Ok, retry })
        {
            float left = answer.Role == Role.Primary ? Canvas.Width - AnswerInset - AnswerWidth : AnswerInset;
            if (Ok.Node.Active && retry.Node.Active) answer.Node.FromTop(left, ButtonsTop, AnswerWidth, GelButton.Large);
            else answer.Node.FromTop((Canvas.Width - OnlyAnswerWidth) / 2, ButtonsTop, OnlyAnswerWidth, GelButton.Large);
        }
    }
}
