namespace Kestrane.Game.Ui.Layouts;

/// <summary>
/// The placements that screens are built with: <c>card.Button(Skin.Gold, "Break it", Bottom(80), Break)</c>. Distances count
/// from the named edge inwards; <c>right</c> and <c>up</c> shift along it.
/// </summary>
public static class Places
{
    public static Place Middle(float right = 0, float up = 0) => node => node.At(0.5f, 0.5f, right, up);

    public static Place Top(float edge = 0, float right = 0) => node => node.At(0.5f, 1, right, -edge);

    public static Place Bottom(float edge = 0, float right = 0) => node => node.At(0.5f, 0, right, edge);

    public static Place Left(float edge = 0, float up = 0) => node => node.At(0, 0.5f, edge, up);

    public static Place Right(float edge = 0, float up = 0) => node => node.At(1, 0.5f, -edge, up);

    public static Place TopLeft(float left = 0, float top = 0) => node => node.At(0, 1, left, -top);

    public static Place TopRight(float right = 0, float top = 0) => node => node.At(1, 1, -right, -top);

    public static Place BottomLeft(float left = 0, float bottom = 0) => node => node.At(0, 0, left, bottom);

    public static Place BottomRight(float right = 0, float bottom = 0) => node => node.At(1, 0, -right, bottom);

    /// <summary>From edge to edge, less a margin.</summary>
    public static Place Fill(float margin = 0) => node => node.Fill(margin, margin, margin, margin);

    /// <summary>How many steps an item of a centred row stands from the row's middle: -1, 0 and 1 for three items.</summary>
    public static float FromMiddle(int index, int count) => index - (count - 1) / 2f;
}
