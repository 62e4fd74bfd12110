using System.Numerics;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Spells the traced word above the wheel, and takes the colour of the verdict.</summary>
public sealed class TextPreview : StrictSingleton<TextPreview>
{
    public const float FontSize = 78;

    const float Height = 112;
    const float Padding = 48;

    Image content = null!;
    Label label = null!;
    FadeGroup group = null!;

    public TextPreview() => AutoFlagDDOL = false;

    /// <summary>The letters of the wheel in the order of their places, in capitals.</summary>
    public string Word { get; set; } = "";

    /// <summary>Its present colours, which tell the verdict on a word.</summary>
    public Skin Skin { get; private set; } = Skin.Gold;

    /// <summary>Whether a word can be seen, which it can for a moment after the finger is lifted.</summary>
    public bool IsShowing => group.Alpha > 0 && GetText().Length > 0;

    /// <summary>The world position of a letter of the previewed word.</summary>
    public Vector2 PointOf(int place, int count) =>
        Node.ToWorld(new(((place + 0.5f) / count - 0.5f) * label.PreferredWidth, 0));

    /// <summary>Spells the letters at the given places of the wheel.</summary>
    public void SetIndexes(IEnumerable<int> indexes)
    {
        SetText(string.Concat(indexes.Select(place => Word[place])));
        content.Node.Bump(0.07f);
    }

    public void SetText(string text)
    {
        label.Text = text;
        content.Node.Size = content.Node.Size with { X = label.PreferredWidth + 2 * Padding };
        SetActive(true);
    }

    public string GetText() => label.Text;

    public void ClearText() => SetText("");

    /// <summary>Shows the word, if there is one.</summary>
    public void SetActive(bool active) => content.Node.ActiveSelf = active && GetText().Length > 0;

    /// <summary>For an answer.</summary>
    public void SetAnswerColor() => Dress(Skin.Green);

    /// <summary>For an extra word.</summary>
    public void SetValidColor() => Dress(Skin.Blue);

    public void SetWrongColor() => Dress(Skin.Red);

    /// <summary>For an answer that was found before.</summary>
    public void SetExistColor() => Dress(Skin.Violet);

    /// <summary>While the word is traced.</summary>
    public void SetDefaultColor() => Dress(Skin.Gold);

    public void FadeIn()
    {
        group.StopTweens();
        group.Alpha = 1;
        SetDefaultColor();
    }

    public void FadeOut() => group.FadeTo(0, 0.4).Ease(Ease.InQuad);

    /// <summary>Turns red and shakes.</summary>
    public void Reject()
    {
        SetWrongColor();
        content.Node.ShakePosition(new(14, 0), 0.35, vibrato: 20, randomness: 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        group = Node.Add<FadeGroup>();
        content = Node.Plate(Plate.Round(Skin.Gold), Middle(), (200, Height));
        label = content.Node.Heading("", at => at.Fill(bottom: 8), FontSize);
        (label.IsVerbatim, label.Wrap, label.LetterSpacing) = (true, false, 0.03f);
        SetDefaultColor();
        ClearText();
    }

    void Dress(Skin skin)
    {
        Skin = skin;
        content.Painting = Plate.Raised(skin);
        label.Color = skin == Skin.Gold ? Palette.Umber : Palette.White;
    }
}
