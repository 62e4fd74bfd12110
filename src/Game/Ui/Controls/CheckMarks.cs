namespace Kestrane.Game.Ui.Controls;

/// <summary>Builders for check boxes.</summary>
static class CheckMarks
{
    static readonly Plate empty = Plates.Track with { Rim = Palette.White, RimWidth = 6 };

    /// <summary>Makes a node a toggle, initially on, with a check box at the given place.</summary>
    public static Toggle CheckMark(this Node part, Place place)
    {
        var plate = part.Plate(empty, place, (70, 70));
        var sign = plate.Node.Sign(Sign.Check, Middle(), 54).Node;
        var toggle = part.Add<Toggle>();
        toggle.OnShown.Add(Show, plate);
        toggle.OnChanged.Add(static on => Sound.Play(on ? "ToggleOn" : "ToggleOff"));
        toggle.SetQuietly(true);
        return toggle;

        void Show(bool isOn)
        {
            plate.Painting = isOn ? Plate.Round(Skin.Green) : empty;
            sign.ActiveSelf = isOn;
        }
    }
}
