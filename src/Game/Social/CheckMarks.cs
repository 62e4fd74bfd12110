namespace Kestrane.Game.Social;

/// <summary>Builds what is ticked off.</summary>
static class CheckMarks
{
    static readonly Plate empty = Plates.Track with { Rim = Palette.White, RimWidth = 6 };

    /// <summary>Makes a part a toggle, and shows on a plate of it whether it is on.</summary>
    public static Toggle CheckMark(this Node part, Image plate, bool isOn)
    {
        var sign = plate.Node.Sign(Sign.Check, Fill(8), 0).Node;
        sign.Fill(8, 8, 8, 8);
        var toggle = part.Add<Toggle>();
        toggle.OnShown.Add(Show, plate);
        toggle.OnChanged.Add(static on => Sound.Play(on ? "ToggleOn" : "ToggleOff"));
        toggle.SetQuietly(isOn);
        return toggle;

        void Show(bool isOn)
        {
            plate.Painting = isOn ? Plate.Round(Skin.Green) : empty;
            sign.ActiveSelf = isOn;
        }
    }
}
