namespace Kestrane.Game.WordGame.Home;

/// <summary>What an entry carries at its corner: a red count, a violet rank or a green word, and perhaps a tick.</summary>
sealed class EntryMark : Component
{
    const float Height = 58;

    Image plate = null!;
    Label label = null!;
    Node tick = null!;

    /// <summary>Whether a badge such as "#3" only tells a place, and asks for nothing.</summary>
    public static bool IsRank(string text) => text.StartsWith('#');

    public void Show(string text, bool isDone)
    {
        var isNews = label.Text != text || !Node.ActiveSelf;
        Node.ActiveSelf = text.Length > 0 || isDone;
        label.Text = text;
        (tick.ActiveSelf, plate.Enabled) = (isDone, text.Length > 0);
        plate.Painting = Rimmed(Ground(text));
        Node.Size = new(Math.Clamp(label.PreferredWidth + 30, Height, 130), Height);
        tick.Position = new(plate.Enabled ? 8 - (Node.Size.X + Height) / 2 : 0, 0);
        if (isNews && Node.ActiveSelf)
            Node.PopIn();
    }

    protected override void OnCreated()
    {
        plate = Node.Add(new Image { CatchesTouches = false });
        label = Node.Text("", at => at.Fill(left: 8, right: 8), 36, Palette.White);
        label.Wrap = false;
        tick = Node.Part("Done", Middle(), (Height, Height));
        tick.Add(new Image { CatchesTouches = false, Painting = Rimmed(Plate.Round(Skin.Green)) });
        tick.Sign(Sign.Check, Middle(), 44);
    }

    static Plate Rimmed(Plate plate) => plate with { Rim = Palette.White, RimWidth = 5, Shadow = 4 };

    static Plate Ground(string text) =>
        IsRank(text) ? Plate.Round(Skin.Violet) : text.All(char.IsLetter) ? Plate.Round(Skin.Green) : Plates.Badge;
}
