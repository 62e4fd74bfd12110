/*
 * Builds a gallery page whose title, popups and language choice can be tried together. Popups that
 * want a callback get the empty Nothing, so answering them runs no code of this page.
 */
using Kestrane.Game.Localization;

namespace Kestrane.Game.Gallery;

/// <summary>What the game says in every language.</summary>
static class LanguagePages
{
    [GalleryPage("Languages")]
    static void Languages(Node page)
    {
        var level = 7;
        var said = page.Title($"Level {level}", Top(20), 110);
        page.Button(Skin.Gold, "Language", Top(180), () => new LanguageSelection().Open());
        // The closure keeps the level between presses. It is raised before it is formatted, so the
        // first press shows Level 8; from 1000 on, N0 adds group separators.
        page.Button(Skin.Green, "Next level", Top(390), () => said.Text = $"Level {++level:N0}");
        var list = page.List(at => at.Fill(left: 60, top: 620, right: 60));
        Add("Outdated content", Popups.OutdatedContent);
        Add("Download failed", () => Popups.DownloadFailed(Nothing));
        Add("Download impossible", Popups.DownloadImpossible);
        Add("Content missing", Popups.ContentMissing);
        Add("Privacy policy", () => Popups.PrivacyPolicy(Nothing));
        Add("Terms of use", () => Popups.TermsOfUse(Nothing));
        Add("Feedback", () => Popups.Feedback(Nothing));
        Add("Exit the game", () => Popups.ExitGame(Nothing));

        void Add(string name, Action open) => list.Content.Button(Skin.Violet, name, Middle(), open, height: 130);
    }

    static void Nothing()
    {
    }
}
