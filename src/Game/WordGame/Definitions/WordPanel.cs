/*
 * Fetches the definitions of one word and shows them in a scrollable label. Enabling the page
 * starts a coroutine that sends the request, turns the ring on, waits for the answer and then
 * writes either the composed meanings or a failure message. The ring's Enabled flag is also the
 * stop signal for the coroutine that animates it.
 */
using System.Collections;
using Kestrane.Services;
using SkiaSharp;

namespace Kestrane.Game.WordGame.Definitions;

/// <summary>The page of one word. It looks the word up whenever it is shown, until that has worked once.</summary>
sealed class WordPanel(string word) : Component
{
    public const string NoInternetMessage = "No Internet connection. Please try again later.";
    public const string NoMeaningMessage = "Unable to get definition. Please try again later.";

    /// <summary>
    /// Ends in an open "api_key=", so the key has to be appended directly after it.
    /// </summary>
    const string Params =
        "/definitions?limit=10&includeRelated=false&sourceDictionaries=all&useCanonical=false&includeTags=false&api_key=";
    const int FontSize = 60;
    const int PartOfSpeechIncrease = 4;

    static readonly Plate page = new(0xFFFFF8E6, 0xFFFFEBC8) { Corner = 36, Rim = 0xFFEBC896, RimWidth = 4 };

    Label wordText = null!;
    Image ring = null!;
    bool isWordMeaningFound;

    public ScrollView ScrollRect { get; private set; } = null!;

    protected override void OnCreated()
    {
        var sheet = Node.Plate(page, at => at.Fill(left: 14, right: 14)).Node;
        sheet.Picture("Icons/Feather", BottomRight(24, 20), 200).Color = Palette.White.Fade(0.3f);
        ScrollRect = sheet.List(at => at.Fill(44, 30, 44, 30));
        ScrollRect.Content.Get<StackLayout>()!.Heights = Sizing.Preferred;
        wordText = ScrollRect.Content.Text("", Top(), FontSize, lines: 2);
        (wordText.Align, wordText.Overflow) = (Align.UpperLeft, Overflow.Visible);
        ring = Node.Plate(Plate.Flat(SKColors.Transparent) with { Rim = Skin.Violet.Top, RimWidth = 18 }, Middle(), (140, 140));
        ring.Fill = FillKind.Radial;
    }

    protected override void OnEnabled()
    {
        if (!isWordMeaningFound)
            this.Run(HitWordMeaningAPI());
    }

    IEnumerator HitWordMeaningAPI()
    {
        var settings = Settings.Current;
        var path = DefinitionService.WordPath + Uri.EscapeDataString(word.ToLowerInvariant()) + Params + settings.DefinitionsKey;
        var answer = DefinitionService.Get(settings.DefinitionsHost, path);
        ShowLoading();
        yield return Wait.Until(() => answer.IsCompleted);
        // Result is read only after success, because a failed task would throw here.
        // Part-of-speech labels get size 60 + 4 = 64.
        var meanings = answer.IsCompletedSuccessfully
            ? WordMeanings.Compose(answer.Result, FontSize + PartOfSpeechIncrease)
            : null;
        // A cancelled request has no Exception, so it gets NoMeaningMessage, as does an answer
        // from which Compose gets no text.
        var failure = answer.Exception?.InnerException is IOException ? NoInternetMessage : NoMeaningMessage;
        UpdateWordMeaingText(meanings?.TrimEnd() ?? failure, isActualMeaning: meanings is not null);
    }

    void UpdateWordMeaingText(string text, bool isActualMeaning)
    {
        // A failure leaves the flag false, so the next OnEnabled asks again.
        wordText.IsQuoted = isWordMeaningFound = isActualMeaning;
        wordText.Text = text;
        HideLoading();
    }

    void ShowLoading()
    {
        (wordText.Text, ring.Enabled) = ("", true);
        this.Run(AnimateLoadingBar());
    }

    void HideLoading() => ring.Enabled = false;

    IEnumerator AnimateLoadingBar()
    {
        while (ring.Enabled)
        {
            // The remainder starts the ring over without a jump: 0.99 + 0.02 becomes 0.01.
            ring.FillAmount = (ring.FillAmount + Time.Delta) % 1;
            yield return null;
        }
    }
}
