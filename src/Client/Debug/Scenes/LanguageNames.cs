using Tavix.Language;

namespace Game.Debug;

/// <summary>The four languages in a drop-down list, in the order of their numbers.</summary>
static class LanguageNames
{
    extension(DropDown dropdown)
    {
        public AppLanguageType Language => (AppLanguageType)(dropdown.Selected + 1);

        /// <summary>Adds the languages and selects the current one.</summary>
        public void OfferLanguages()
        {
            dropdown.Options = ["English", "日本語", "簡体中文", "繁体中文"];
            dropdown.Selected = (int)LanguageManager.Instance.CurrentLanguage - 1;
        }
    }
}
