namespace Tavix.Sound;

/// <summary>The sounds of the controls.</summary>
public static class UiSound
{
    public const string Select = "ui_select_a";
    public const string Confirm = "ui_select_b";

    /// <summary>A number is changed by one step.</summary>
    public const string More = "ui_select_c", Less = "ui_select_d";

    /// <summary>Something is closed, left or declined.</summary>
    public const string Cancel = "ui_cancel";

    /// <summary>The pressed control cannot be used now.</summary>
    public const string Error = "ui_error";
}
