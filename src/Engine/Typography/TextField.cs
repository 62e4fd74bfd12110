using System.Globalization;
using System.Numerics;
using System.Text;
using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Layouts;

namespace Kestrane.Engine.Typography;

/// <summary>An editable text. This part handles keys and touches, the other one draws.</summary>
public sealed partial class TextField : Label, IKeyHandler, ISelectHandler, IPressHandler, IDragHandler
{
    int caret;
    int anchor;

    /// <summary>Creates an empty field of one line.</summary>
    public TextField()
    {
        IsVerbatim = true;
        Wrap = false;
        Align = Align.Left;
        MinSize = float.PositiveInfinity;
    }

    /// <summary>Raised with the text whenever the player changes it.</summary>
    public Listeners<string> OnChanged { get; } = new();

    /// <summary>Raised with the text when editing ends.</summary>
    public Listeners<string> OnEnded { get; } = new();

    /// <summary>Raised with the text when the player ends it with Enter, after <see cref="OnEnded"/>.</summary>
    public Listeners<string> OnEntered { get; } = new();

    /// <summary>The placeholder, shown while the field is empty.</summary>
    public string Hint
    {
        get;
        set => Redo(Work.Shape, ref field, value);
    } = "";

    /// <summary>The maximum number of <see cref="Letters"/>.</summary>
    public int Limit { get; set; } = int.MaxValue;

    /// <summary>Which characters may be typed; all when null.</summary>
    public Func<Rune, bool>? Accepts { get; set; }

    /// <summary>Whether the text can be selected and copied, but not changed.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>Whether the text can have several lines.</summary>
    public bool IsMultiline
    {
        get => Wrap;
        set => Wrap = value;
    }

    /// <summary>Whether it has keyboard focus.</summary>
    public bool IsFocused { get; private set; }

    /// <summary>The part of the text that is selected.</summary>
    public string Selection => Text[From..To];

    internal override string ShownText => Text.Length > 0 ? Text : Fonts.Shelf.Translate(Hint);

    // Code can have shortened the text since the caret was set.
    int From => Math.Min(Math.Min(caret, anchor), Text.Length);

    int To => Math.Min(Math.Max(caret, anchor), Text.Length);

    /// <summary>Focuses the field and selects its text.</summary>
    public void Focus()
    {
        KeyFocus.Target = this;
        Select(0, Text.Length);
    }

    /// <summary>Selects a range; the caret is at its second end.</summary>
    public void Select(int from, int to)
    {
        anchor = Math.Clamp(from, 0, Text.Length);
        MoveTo(to, selects: true);
    }

    /// <inheritdoc/>
    public void OnFocusGained()
    {
        IsFocused = true;
        Overflow = Overflow.Visible;
        if (!IsReadOnly)
            Game.Host.SetTextEntry(Pixels());
    }

    /// <inheritdoc/>
    public void OnFocusLost()
    {
        IsFocused = false;
        Overflow = Overflow.Dots;
        Game.Host.SetTextEntry(null);
        OnEnded.Raise(Text);
    }

    /// <inheritdoc/>
    public void OnText(string text) => Write(text);

    /// <inheritdoc/>
    public void OnSelect() => Select(0, Text.Length);

    /// <inheritdoc/>
    public bool OnKey(in InputEvent key)
    {
        if (key.Key is Key.Tab || (key.Key is Key.Up or Key.Down && !IsMultiline))
            return false;
        if (TargetOf(key) is { } target)
            MoveTo(target, key.Shift);
        else if (key.Control)
            Run(shortcut: key.Key);
        else if (key.Key is Key.Escape)
            KeyFocus.Target = null;
        else if (key.Key is Key.Enter)
            Enter();
        else if (key.Key is Key.Backspace or Key.Delete)
            Erase(key.Key is Key.Delete ? 1 : -1);
        return key.Key is not Key.Escape || Selection != Text; // An untouched field does not hold up who leaves its window.
    }

    /// <inheritdoc/>
    public void OnPress(Touch touch) => MoveTo(CharacterAt(touch), selects: false);

    /// <inheritdoc/>
    public void OnRelease(Touch touch)
    {
    }

    /// <inheritdoc/>
    public void OnBeginDrag(Touch touch) => OnDrag(touch);

    /// <inheritdoc/>
    public void OnDrag(Touch touch) => MoveTo(CharacterAt(touch), selects: true);

    /// <inheritdoc/>
    public void OnEndDrag(Touch touch)
    {
    }

    // Where a key moves the caret; null for other keys.
    int? TargetOf(in InputEvent key)
    {
        var map = Map();
        var line = map.LineOf(caret);
        return key.Key switch
        {
            Key.Left => From < To && !key.Shift ? From : NextTo(caret, -1),
            Key.Right => From < To && !key.Shift ? To : NextTo(caret, 1),
            Key.Up => map.CharacterAt(map.PlaceOf(caret) - new Vector2(0, LineHeight * FontSize)),
            Key.Down => map.CharacterAt(map.PlaceOf(caret) + new Vector2(0, LineHeight * FontSize)),
            Key.Home => map.FirstOf(line),
            Key.End => map.LastOf(line),
            _ => null,
        };
    }

    void Enter()
    {
        if (IsMultiline)
        {
            Write("\n");
            return;
        }
        KeyFocus.Target = null;
        OnEntered.Raise(Text);
    }

    void Run(Key shortcut)
    {
        if (shortcut is Key.C or Key.X)
            Game.Host.Clipboard = Selection;
        if (shortcut is Key.X)
            Write("");
        if (shortcut is Key.V)
            Write(Game.Host.Clipboard);
        if (shortcut is Key.A)
            Select(0, Text.Length);
    }

    void MoveTo(int character, bool selects)
    {
        caret = Math.Clamp(character, 0, Text.Length);
        if (!selects)
            anchor = caret;
        ShowCaret();
    }

    void Erase(int direction)
    {
        if (From == To)
            anchor = NextTo(caret, direction);
        Write("");
    }

    // Replaces the selection.
    void Write(string text)
    {
        if (IsReadOnly)
            return;
        var (before, after) = (Text[..From], Text[To..]);
        var room = Math.Max(Letters.Count(before), Limit - Letters.Count(after));
        before = Letters.First(before + string.Concat(text.EnumerateRunes().Where(IsPermitted)), room);
        var isChanged = before + after != Text;
        Text = before + after;
        MoveTo(before.Length, selects: false);
        if (isChanged)
            OnChanged.Raise(Text);
    }

    bool IsPermitted(Rune rune) =>
        Rune.IsControl(rune) ? IsMultiline && rune.Value == '\n' : Accepts?.Invoke(rune) ?? true;

    // The caret never stands between a letter and its marks.
    int NextTo(int character, int direction)
    {
        var (before, at) = (0, 0);
        while (at < Text.Length && (direction > 0 ? at <= character : at < character))
            (before, at) = (at, at + StringInfo.GetNextTextElementLength(Text, at));
        return direction > 0 ? at : before;
    }
}
