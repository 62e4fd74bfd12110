/*
 * Holds a popup's title and two body parts, where an empty string means that the caller has chosen
 * nothing. Completed returns a new record with the gaps filled and leaves this one unchanged. Only
 * built-in texts get colour tags; custom ones are passed on as they are.
 */
using Kestrane.Game.Dormant.Core.Commerce.Ads;
using SkiaSharp;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Tracking;

/// <summary>The texts of <see cref="DataTrackingPopup"/>.</summary>
public sealed record TrackingPromptTexts(string Title = "", string Body = "", string BodyB = "")
{
    /// <summary>These texts, with the built-in ones of a style wherever they are empty.</summary>
    public TrackingPromptTexts Completed(TrackingPromptStyle style, SKColor accent)
    {
        var product = GameInstance.Current.Options.Product;
        var title = Accented(style == TrackingPromptStyle.Statement ? $"Thank You For Downloading {product}" : "Your Data");
        // A custom Body wins over every style, and its BodyB is kept only for Question. With an
        // empty Body, both parts come from the style.
        var (body, bodyB) = style switch
        {
            _ when Body.Length > 0 => (Body, style == TrackingPromptStyle.Question ? BodyB : ""),
            TrackingPromptStyle.Statement => ($"{Accented("Allow Access")} to gain a personalized user experience.", ""),
            TrackingPromptStyle.Question => (
                "Do you want ads tailored to your specific needs and interests?",
                $"If the answer is YES, select {Accented("Allow Tracking")} when prompted and your ad experience will be "
                + "personalized to you."),
            _ => ($"Over {Accented("86%")} of all app users have opted in for tracking.", ""),
        };
        return new(Title.Length > 0 ? Title : title, body, bodyB);

        string Accented(string text)
        {
            // Two hex digits per channel, without alpha: red 255, green 128, blue 0 gives
            // color=#FF8000. The closing tag repeats the colour too.
            var tag = $"color=#{accent.Red:X2}{accent.Green:X2}{accent.Blue:X2}";
            return $"<{tag}>{text}</{tag}>";
        }
    }
}
