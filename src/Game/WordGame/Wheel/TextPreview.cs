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

    /// <summary>Where a letter of a word stands while it is spelled here, in the world.</summary>
    public Vector2 PointOf(int place, int count) => Node.ToWorld(new((place - (count - 1) / 2f) * LetterStep, 0));

    /// <summary>Begins anew, empty.</summary>
    public void Clear()
    {
        group.StopTweens();
        group.Alpha = 1;
        Dress(Skin.Gold, Palette.Umber);
        Text = "";
    }

    /// <summary>Shows what became of the word, and leaves.</summary>
    public void FadeOut(Skin verdict)
    {
        Dress(verdict, Palette.White);
        group.FadeTo(0, 0.4).Ease(Ease.InQuad);
    }

    protected override void OnCreated()
    {
        group = Node.Add<FadeGroup>();
        plate = Node.Plate(Plate.Round(Skin.Gold), Middle(), (200, 92));
        label = plate.Node.Heading("", Fill(), FontSize);
        label.IsVerbatim = true;
        Clear();
    }

    void Dress(Skin skin, SkiaSharp.SKColor ink)
    {
        plate.Painting = Plate.Round(skin);
        label.Color = ink;
    }
}
