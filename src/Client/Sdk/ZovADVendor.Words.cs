/*
 * Translates the game's event names and parameters into the vocabulary of each kind of service.
 * Each factory builds a new table and hands it to the constructor together with the tracker it is
 * meant for. A table's key is the game's event name, and its value is either null or a VendorEvent
 * with the service's name for the event. In Keys, the game's parameter name stands on the left and
 * the service's name, or null, on the right.
 */
namespace Game.Sdk;

/// <summary>The event names and parameters of the three kinds of services.</summary>
partial class ZovADVendor
{
    /// <summary>
    /// Serves as both table key and service-side name, because the analytics table passes it
    /// through Bare. Changing the text therefore changes what the VendorEvent is called too, unlike
    /// the zov_ names below.
    /// </summary>
    const string PlatformVersionAbove = "PLATFORM_VERSION_AND_ABOVE";
    /// <summary>
    /// These are keys only, shared by the three tables. TutorialComplete is the one event that has
    /// a non-null entry in each of them.
    /// </summary>
    const string LevelUp = "zov_level_up", TutorialBegin = "zov_tutorial_begin", TutorialComplete = "zov_tutorial_complete", JoinGroup = "zov_join_group";
    const string Unlock = "zov_unlock_achievement", Earn = "zov_earn_virtual_currency", Spend = "zov_spend_virtual_currency", Purchase = "zov_purchase";
    /// <summary>
    /// Like Purchase, these have a non-null entry only in the social network's table.
    /// </summary>
    const string Registration = "zov_complete_registration", AdClick = "zov_ad_click", AdImpression = "zov_ad_impression";

    /// <summary>
    /// For sign-up, the with expression copies the bare event, so IgnoresParameters stays true
    /// beside the default method "guest". Spend's default currency has no counterpart in its Keys.
    /// </summary>
    public static ZovADVendor ForAnalytics(IADTracker service) => new(service, new()
    {
        [LevelUp] = new("level_up") { Keys = { ["character"] = "character", ["level"] = "level" } },
        [TutorialBegin] = new("tutorial_begin"),
        [TutorialComplete] = new("tutorial_complete") { Keys = { ["content"] = null, ["success"] = null, ["content_id"] = null, ["user_id"] = null } },
        [JoinGroup] = new("join_group") { Keys = { ["group_id"] = "group_id" } },
        [Unlock] = new("unlock_achievement") { Keys = { ["achievement_id"] = "achievement_id" } },
        [Earn] = new("earn_virtual_currency") { Keys = { ["currencyname"] = "virtual_currency_name", ["value"] = "value", ["currency"] = "currency" } },
        [Spend] = new("spend_virtual_currency")
        {
            Keys =
            {
                ["content"] = "virtual_currency_name", ["item_name"] = "item_name", ["value"] = "value", ["content_id"] = null, ["content_type"] = null,
            },
            Defaults = { ["currency"] = "USD" },
        },
        [Purchase] = null,
        [Registration] = null,
        [AdClick] = null,
        [AdImpression] = null,
        [ADTracker.SignUp] = Bare(ADTracker.SignUp) with { Defaults = new() { ["method"] = "guest" } },
        [ADTracker.Launch] = Bare(ADTracker.Launch),
        [ADTracker.Day2Retention] = Bare(ADTracker.Day2Retention),
        [PlatformVersionAbove] = Bare(PlatformVersionAbove),
    });

    /// <summary>
    /// Defaults use the service's names, not the game's: Spend maps "value" to "sum", and the
    /// default of 0 is stored under "sum". Whoever renames the right side of a key must rename its
    /// default as well.
    /// </summary>
    public static ZovADVendor ForSocialNetwork(IADTracker service) => new(service, new()
    {
        [LevelUp] = new("fb_mobile_level_achieved") { Keys = { ["level"] = "fb_level", ["character"] = null } },
        [TutorialBegin] = null,
        [TutorialComplete] = new("fb_mobile_tutorial_completion")
        {
            Keys = { ["content"] = "fb_content", ["content_id"] = "fb_content_id", ["success"] = "fb_success", ["user_id"] = null },
        },
        [JoinGroup] = null,
        [Unlock] = new("fb_mobile_achievement_unlocked") { Keys = { ["achievement_id"] = "fb_description" } },
        [Earn] = null,
        [Spend] = new("fb_mobile_spent_credits")
        {
            Keys =
            {
                ["content"] = "fb_content", ["content_id"] = "fb_content_id", ["content_type"] = "fb_content_type", ["value"] = "sum", ["item_name"] = null,
            },
            Defaults = { ["sum"] = 0 },
        },
        [Purchase] = new("purchase")
        {
            Keys = { ["amount"] = "amount", ["currency"] = "currency", ["parameters"] = "parameters" },
            Defaults = { ["amount"] = 0, ["currency"] = "" },
        },
        [Registration] = new("fb_mobile_complete_registration") { Keys = { ["method"] = "fb_registration_method" } },
        [AdClick] = new("AdClick") { Keys = { ["ad_type"] = "ad_type" } },
        [AdImpression] = new("AdImpression") { Keys = { ["ad_type"] = "ad_type" } },
        [ADTracker.SignUp] = Bare(ADTracker.SignUp),
        [ADTracker.Launch] = Bare(ADTracker.Launch),
        [ADTracker.Day2Retention] = Bare(ADTracker.Day2Retention),
        [PlatformVersionAbove] = null,
    });

    /// <summary>
    /// Sign-up, launch, day-2 retention and PlatformVersionAbove have no entry here at all, which a
    /// lookup can tell apart from an entry that is null.
    /// </summary>
    public static ZovADVendor ForAttribution(IADTracker service) => new(service, new()
    {
        [TutorialComplete] = new("af_tutorial_completion")
        {
            Keys = { ["user_id"] = "userid", ["content"] = null, ["success"] = null, ["content_id"] = null },
        },
        [LevelUp] = null,
        [TutorialBegin] = null,
        [JoinGroup] = null,
        [Unlock] = null,
        [Earn] = null,
        [Spend] = null,
        [Purchase] = null,
        [Registration] = null,
        [AdClick] = null,
        [AdImpression] = null,
    })
    {
        // Set only for this service. The initializer runs after the constructor has returned, so
        // the constructor cannot depend on this value.
        TracksUninstalls = true,
    };

    /// <summary>
    /// Keeps the game's own name for the event and leaves Keys and Defaults untouched.
    /// </summary>
    static VendorEvent Bare(string name) => new(name) { IgnoresParameters = true };
}
