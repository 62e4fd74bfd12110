using System.Numerics;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Spells the traced word above the wheel, and takes the colour of what became of it.</summary>
public sealed class TextPreview : Component
{
    public const float FontSize = 60;

    const float LetterStep = 0.6f * FontSize;

    Image plate = null!;
    Label label = null!;
    FadeGroup group = null!;

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            plate.Node.ActiveSelf = value.Length > 0;
            plate.Node.Size = plate.Node.Size with { X = label.PreferredWidth + 110 };
        }
    }

    /// <summary>Tells what became of the word.</summary>
    public Skin Skin
    {
        set
        {
            plate.Painting = Plate.Round(value);
            label.Color = value == Skin.Gold ? Palette.Umber : Palette.White;
        }
    }

    /// <summary>Where a letter of a word stands while it is spelled here, in the world.</summary>
    public Vector2 PointOf(int place, int count) => Node.ToWorld(new((place - (count - 1) / 2f) * LetterStep, 0));

    /// <summary>Begins anew, empty.</summary>
    public void FadeIn()
    {
        group.StopTweens();
        group.Alpha = 1;
        Skin = Skin.Gold;
        Text = "";
    }

    public void FadeOut() => group.FadeTo(0, 0.4).Ease(Ease.InQuad);

    /// <summary>Shakes its head.</summary>
    public void Reject()
    {
        Skin = Skin.Off;
        plate.Node.ShakePosition(new(14, 0), 0.35, vibrato: 20, randomness: 0);
    }

    protected override void OnCreated()
    {
        group = Node.Add<FadeGroup>();
        plate = Node.Plate(Plate.Round(Skin.Gold), Middle(), (200, 92));
        label = plate.Node.Heading("", Fill(), FontSize);
        label.IsVerbatim = true;
        FadeIn();
    }
}
