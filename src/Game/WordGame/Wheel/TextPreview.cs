using System.Numerics;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Spells the traced word above the wheel, and takes the colour of what became of it.</summary>
public sealed class TextPreview : StrictSingleton<TextPreview>
{
    public const float FontSize = 60;

    const float LetterStep = 0.6f * FontSize;

    Image content = null!;
    Label label = null!;
    FadeGroup group = null!;

    public TextPreview() => AutoFlagDDOL = false;

    /// <summary>The letters of the wheel in the order of their places, in capitals.</summary>
    public string Word { get; set; } = "";

    /// <summary>Where a letter of a word stands while it is spelled here, in the world.</summary>
    public Vector2 PointOf(int place, int count) => Node.ToWorld(new((place - (count - 1) / 2f) * LetterStep, 0));

    /// <summary>Spells what stands at places of the wheel.</summary>
    public void SetIndexes(IEnumerable<int> indexes) => SetText(string.Concat(indexes.Select(place => Word[place])));

    public void SetText(string text)
    {
        label.Text = text;
        content.Node.Size = content.Node.Size with { X = label.PreferredWidth + 110 };
        SetActive(true);
    }

    public string GetText() => label.Text;

    public void ClearText() => SetText("");

    /// <summary>Shows the word, if there is one.</summary>
    public void SetActive(bool active) => content.Node.ActiveSelf = active && GetText().Length > 0;

    /// <summary>For an answer.</summary>
    public void SetAnswerColor() => Dress(Skin.Green);

    /// <summary>For another good word.</summary>
    public void SetValidColor() => Dress(Skin.Green);

    public void SetWrongColor() => Dress(Skin.Off);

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

    /// <summary>Shakes its head.</summary>
    public void Reject()
    {
        SetWrongColor();
        content.Node.ShakePosition(new(14, 0), 0.35, vibrato: 20, randomness: 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        group = Node.Add<FadeGroup>();
        content = Node.Plate(Plate.Round(Skin.Gold), Middle(), (200, 92));
        label = content.Node.Heading("", Fill(), FontSize);
        label.IsVerbatim = true;
        SetDefaultColor();
        ClearText();
    }

    void Dress(Skin skin)
    {
        content.Painting = Plate.Round(skin);
        label.Color = skin == Skin.Gold ? Palette.Umber : Palette.White;
    }
}
