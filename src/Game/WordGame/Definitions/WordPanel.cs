using System.Collections;
using Kestrane.Services;
using SkiaSharp;

namespace Kestrane.Game.WordGame.Definitions;

/// <summary>The page of one word. It looks the word up whenever it is shown, until that has worked once.</summary>
sealed class WordPanel(string word) : Component
{
    public const string NoInternetMessage = "No Internet connection. Please try again later.";
    public const string NoMeaningMessage = "Unable to get definition. Please try again later.";

    const string Query =
        "/definitions?limit=10&includeRelated=false&sourceDictionaries=all&useCanonical=false&includeTags=false&api_key=";
    const int FontSize = 56;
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
            this.Run(LookUp());
    }

    IEnumerator LookUp()
    {
        var path = DefinitionService.WordPath + Uri.EscapeDataString(word.ToLowerInvariant()) + Query
            + Settings.Current.DefinitionsKey;
        var answer = DefinitionService.Get(Settings.Current.DefinitionsHost, path);
        wordText.Text = "";
        for (ring.Enabled = true; !answer.IsCompleted; ring.FillAmount = (ring.FillAmount + Time.Delta) % 1)
            yield return null;
        ring.Enabled = false;
        var meanings = answer.IsCompletedSuccessfully
            ? WordMeanings.Compose(answer.Result, FontSize + PartOfSpeechIncrease)
            : null;
        wordText.IsQuoted = isWordMeaningFound = meanings is not null;
        wordText.Text = meanings?.TrimEnd()
            ?? (answer.Exception?.InnerException is IOException ? NoInternetMessage : NoMeaningMessage);
    }
}
