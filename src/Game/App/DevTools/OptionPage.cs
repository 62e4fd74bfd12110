/*
 * Turns debug options into rows of the console's sheet, grouped by category. Build yields one
 * SheetItem for each option, holding the plate to mark and the action to run when the item is
 * used: copy, toggle, focus or press. Value rows also get a Reading, which polls the option and
 * hands changed text to the row's control. Input goes the other way, through option.Set and
 * option.Move, so the option itself stays the only source of the value.
 */
namespace Kestrane.Game.App.DevTools;

/// <summary>Shows options by category: first the values, a line each, then the actions, two in a line.</summary>
static class OptionPage
{
    const float LineHeight = 100;

    static readonly Sign minus = new("M6 12H18");

    /// <summary>
    /// Rows are placed only while the caller enumerates, and enumerating a second time would place
    /// them all again.
    /// </summary>
    public static IEnumerable<SheetItem> Build(Node list, IEnumerable<DebugOption> options)
    {
        foreach (var category in options.GroupBy(option => option.Category))
        {
            list.Part("Category", Top(), (0, 70)).Print(category.Key, at => at.Fill(left: 12), Skin.Gold.Top);
            foreach (var option in category.Where(option => !option.IsAction))
                yield return Value(list, option);
            if (!category.Any(option => option.IsAction))
                continue;
            var actions = list.Part("Actions", Top());
            actions.Add(new GridLayout { CellSize = new(504, LineHeight), Spacing = new(12), Columns = 2 });
            actions.Add(new FitContent { Height = true });
            foreach (var option in category.Where(option => option.IsAction))
                yield return Action(actions, option);
        }
    }

    static SheetItem Action(Node list, DebugOption option)
    {
        var node = list.Part(option.Name, Top());
        var plate = node.Plate(SheetParts.Action, Fill());
        plate.Node.Print(option.Name, at => at.Fill(24, 6, 24, 6)).Align = Align.Middle;
        var button = Buttons.Pressable(node, plate.Node, option.Run);
        // The item raises the button's own click, so choosing by keyboard takes the same path as a
        // press.
        return new(plate, button.OnClick.Raise);
    }

    static SheetItem Value(Node list, DebugOption option)
    {
        var line = list.Plate(SheetParts.Line, Top(), (0, LineHeight));
        line.Node.Name = option.Name;
        line.Node.Print(option.Name, at => at.Fill(left: 24, right: 470));
        // Read-only is asked first, so a switch that cannot be set appears as plain text.
        return new(
            line,
            option.IsReadOnly ? ReadOut(line.Node, option)
                : option.IsSwitch ? Switch(line.Node, option)
                : Entry(line.Node, option));
    }

    static Action ReadOut(Node line, DebugOption option)
    {
        var label = line.Print("", at => at.Fill(left: 400, right: 24), SheetParts.Faint);
        label.Align = Align.Right;
        line.Add(new Reading(option, text => label.Text = text));
        return () => GameInstance.Current.Host.Clipboard = option.Text;
    }

    static Action Switch(Node line, DebugOption option)
    {
        var toggle = line.Switch(option.Name, Right(12), isOn: false, on => option.Set(on));
        // Set quietly, as the handler above would otherwise write the value just read back to the
        // option. Only the exact text "True" counts as on.
        line.Add(new Reading(option, text => toggle.SetQuietly(text == bool.TrueString)));
        return () => toggle.IsOn = !toggle.IsOn;
    }

    static Action Entry(Node line, DebugOption option)
    {
        var margin = option.IsNumber ? 112 : 8;
        // A number leaves 112 on each side for its buttons and is 470 - 224 = 246 wide; other
        // texts leave 8 and get 454.
        var hole = line.Plate(SheetParts.Hole, Right(margin), (470 - 2 * margin, LineHeight - 16)).Node;
        var entry = hole.Entry(option.Name, at => at.Fill(16, 4, 16, 4));
        entry.Align = option.IsNumber ? Align.Middle : Align.Left;
        entry.OnEnded.Add(text =>
        {
            if (text != option.Text)
                option.Set(text);
            // Reads the option back, so the entry shows what the option made of the input and not
            // what was typed.
            entry.Text = option.Text;
        });
        // Typing is left alone while the entry has focus. A value that changes meanwhile is caught
        // up with when editing ends.
        line.Add(new Reading(option, text => entry.Text = entry.IsFocused ? entry.Text : text));
        if (option.IsNumber)
        {
            line.RoundButton(minus, "Less", Right(470 - 104), () => option.Move(-1), 96).ForQuickTaps();
            line.RoundButton(Sign.Plus, "More", Right(8), () => option.Move(1), 96).ForQuickTaps();
        }
        return entry.Focus;
    }

    /// <summary>Keeps what is shown at the option's present value.</summary>
    sealed class Reading(DebugOption option, Action<string> show) : Component
    {
        const int Frames = 10;

        /// <summary>
        /// Null until the first reading, so even an empty text is passed to show once.
        /// </summary>
        string? shown;

        protected override void OnCreated() => Read();

        protected override void OnUpdate()
        {
            if (Time.Frame % Frames == 0)
                Read();
        }

        // One that fails once is not asked again.
        void Read() =>
            Enabled = Log.Guard("[DebugConsole]", () =>
            {
                var text = option.Text;
                if (text != shown)
                    show(text);
                shown = text;
            });
    }
}
