/*
 * Takes in the extra words that the board reports and shows the gift's progress on the jar button.
 * A reported word is looked up in the list stored for the played level: a repeat only brings up a
 * message, while a new one is stored. As long as the level is not won, it also counts towards
 * ExtraWordGift and flies to the jar. The display is refreshed when the flight has ended, not when
 * the word is counted, and also when a gift is claimed.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>The jar beside the wheel. Extra words fly into it, each once, and fill the ring around it.</summary>
public sealed class ExtraWord : StrictSingleton<ExtraWord>
{
    static readonly Plate ring = Plate.Flat(Palette.White.Fade(0)) with { RimWidth = 11 };
    static readonly Plate countPlate = Plate.Flat(Skin.Violet.Lip) with { Rim = Skin.Violet.Top, RimWidth = 3 };

    Image filled = null!;
    Image tag = null!;
    Node gift = null!;
    Node picture = null!;
    Node lightOpenEffect = null!;
    Label extraWordProgressText = null!;
    FadingMessage existMessage = null!;

    public ExtraWord() => AutoFlagDDOL = false;

    static PlayedLevel Played => MainController.Instance.Played;

    /// <summary>The extra words that were found in the level on the game screen.</summary>
    public static IReadOnlyList<string> ExtraWords
    {
        get => Prefs.GetExtraWords(0, 0, Played.StoredIndex);
        private set => Prefs.SetExtraWords(0, 0, Played.StoredIndex, value);
    }

    /// <summary>Adds a word; repeats are not counted.</summary>
    public void ProcessWorld(string word)
    {
        if (ExtraWords.Contains(word))
        {
            ShowMessage();
            return;
        }
        AddNewExtraWord(word);
        if (!Played.IsWon)
            MonoUtils.Instance.FlyLayer.Send(word, MonoUtils.Instance.GetExtraWordAnimationEndPoint(), OnTextMoveToComplete);
    }

    public static void AddNewExtraWord(string word)
    {
        // The setter stores the whole list, so a word is added by writing a new list. After a win
        // the word is still recorded, but it no longer fills the gift.
        ExtraWords = [.. ExtraWords, word];
        if (!Played.IsWon)
            ExtraWordGift.Add();
    }

    /// <summary>Shows how full the gift is; a full one glows and stirs until it is opened.</summary>
    public void UpdateUI()
    {
        UpdateExtraWordProgressText();
        // Without the cast the integer division would give 0 until the gift is full; 3 words of 10
        // give 0.3.
        filled.FillTo((float)ExtraWordGift.Words / ExtraWordGift.Target, 0.4).Named("fill");
        lightOpenEffect.StopTweens();
        lightOpenEffect.ActiveSelf = ExtraWordGift.IsFull;
        // A pulse may have been stopped halfway, so the scale is put back to 1 before a new one
        // starts or the jar comes to rest.
        picture.StopTweens();
        picture.Scale = new(1);
        if (!ExtraWordGift.IsFull)
            return;
        lightOpenEffect.Pulse(1.15f);
        picture.Pulse(1.25f);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        lightOpenEffect = Node.Glow(Middle(), 340, 0xC0FFD78A).Node;
        gift = Node.RoundButton(ExtraWordGift.Picture, Middle(), Open, Node.Width, Plate.Raised(Skin.Violet)).Node;
        // The path ends in the picture's name, so it has to change together with
        // ExtraWordGift.Picture.
        picture = gift.ChildAt("Plate/WordJar")!;
        picture.Size = new(Node.Width * 0.82f);
        // Two rings of the same size lie on each other: this one is the track, and the gold one
        // above it is filled as a circle. Both let touches through to the button.
        gift.Plate(ring with { Rim = Skin.Violet.Lip }, Fill(-6)).CatchesTouches = false;
        filled = gift.Plate(ring with { Rim = Skin.Gold.Top }, Fill(-6));
        (filled.Fill, filled.FillAmount, filled.CatchesTouches) = (FillKind.Radial, 0, false);
        tag = gift.Plate(countPlate, Bottom(-34), (130, 48));
        extraWordProgressText = tag.Node.Text("", Fill(), 36, Palette.White);
        existMessage = Node.Part("Message", TopRight(0, -110), (340, 88)).Add(new FadingMessage("Already found", 0.5));
        WordRegion.OnExtraWord.Add(ProcessWorld, this);
        ExtraWordGift.OnClaimed.Add(UpdateUI, this);
        // Comes last, because UpdateUI uses the nodes and labels made above.
        UpdateUI();
    }

    static void Open() => DialogController.Instance.ShowDialog(DialogType.ExtraWord);

    void UpdateExtraWordProgressText()
    {
        extraWordProgressText.Text = ExtraWordGift.IsFull ? "Full!" : ExtraWordGift.ProgressText;
        tag.Painting = ExtraWordGift.IsFull ? Plate.Round(Skin.Green) : countPlate;
    }

    void OnTextMoveToComplete()
    {
        UpdateUI();
        gift.PunchScale(0.25f, 0.3, vibrato: 1, elasticity: 0.5f);
        gift.Ripple(260, Skin.Blue.Top);
        gift.Sparks(10, 130);
    }

    // A repeat while the message shows is ignored.
    void ShowMessage()
    {
        if (!existMessage.IsMessageShowing)
            existMessage.ShowMessage();
    }
}
