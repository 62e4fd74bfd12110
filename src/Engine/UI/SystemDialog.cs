using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Motion;
using Kestrane.Engine.Objects;
using Kestrane.Engine.Typography;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>How a <see cref="SystemDialog"/> was closed.</summary>
public enum DialogAnswer
{
    /// <summary>It is still open.</summary>
    None,

    /// <summary>By its main button.</summary>
    Yes,

    /// <summary>By its other button.</summary>
    No,

    /// <summary>By the button between the two.</summary>
    Neutral,

    /// <summary>By the back key, or by code.</summary>
    Cancelled,
}

/// <summary>
/// A plain dialog above everything, for what has to be said even when nothing of the game works yet: it needs no content,
/// no scene and no running game time. One that is opened while another stands there comes when that is closed. A routine can
/// wait for it.
/// </summary>
public sealed class SystemDialog : Component, IWait, IClickHandler
{
    static readonly PerGame<List<SystemDialog>> open = new(() => []);
    static readonly SKColor ink = new(0xFF43307E);
    static readonly Plate paper = new(new(0xFFFFFFFF), new(0xFFEFE7FF), new(0xFFB9A6E6), 56);
    static readonly Plate gold = new(new(0xFFFFD15C), new(0xFFFF9A2E), new(0xFFB85B0A), 40);
    static readonly Plate violet = new(new(0xFF8F6BE8), new(0xFF6A45C9), new(0xFF452A93), 40);

    bool canCancel;
    bool isVerbatim;
    Node card = null!;

    /// <summary>How it was closed.</summary>
    public DialogAnswer Answer { get; private set; }

    /// <summary>Tells the answer.</summary>
    public Listeners<DialogAnswer> OnClosed { get; } = new();

    /// <inheritdoc/>
    public bool IsOver => Answer != DialogAnswer.None;

    internal static bool IsAnyOpen => open.Value.Count > 0;

    /// <summary>Opens a dialog.</summary>
    /// <param name="title">Its first line.</param>
    /// <param name="text">What it says.</param>
    /// <param name="yes">What its main button says.</param>
    /// <param name="no">What its other button says, if it has one.</param>
    /// <param name="neutral">What a third button between the two says, if there is one.</param>
    /// <param name="canCancel">Whether the back key and a click beside it close it.</param>
    /// <param name="isVerbatim">Whether its texts stay as they are, see <see cref="Label.IsVerbatim"/>.</param>
    public static SystemDialog Show(
        string title,
        string text,
        string yes = "OK",
        string? no = null,
        string? neutral = null,
        bool canCancel = false,
        bool isVerbatim = false)
    {
        var root = new Node("System dialog", GameInstance.Current.World.Persistent.Root) { ActiveSelf = false };
        root.Add(new Canvas { Match = null, TurnsWithWindow = true, SortingOrder = int.MaxValue - 1 });
        root.Add(new Image { Color = new(0x1E, 0x12, 0x40, 0xC0) });
        var dialog = root.Add(new SystemDialog { canCancel = canCancel, isVerbatim = isVerbatim });
        dialog.Build(title, text, yes, no, neutral);
        BackKey.Add(dialog, dialog.GoBack, BackLayer.System);
        open.Value.Add(dialog);
        open.Value[0].Node.Show();
        return dialog;
    }

    /// <summary>Closes it.</summary>
    public void Close(DialogAnswer answer = DialogAnswer.Cancelled)
    {
        if (IsOver)
            return;
        Answer = answer;
        open.Value.Remove(this);
        Node.Destroy();
        if (open.Value.Count > 0)
            open.Value[0].Node.Show();
        OnClosed.Raise(answer);
    }

    /// <inheritdoc/>
    public void OnClick(Touch touch)
    {
        if (touch.Over == Node)
            GoBack();
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        card.Scale = new(0.9f);
        card.ScaleTo(1, 0.2).Ease(Ease.OutBack).Unscaled();
    }

    bool GoBack()
    {
        if (canCancel)
            Close();
        return true;
    }

    void Build(string title, string text, string yes, string? no, string? neutral)
    {
        card = new("Card", Node) { Size = new(860, 0) };
        card.Add(new Image { Painting = paper });
        card.Add(new StackLayout
        {
            IsVertical = true,
            Widths = Sizing.Fill,
            Heights = Sizing.Preferred,
            Spacing = 40,
            Padding = new(64, 56, 64, 72),
        });
        card.Add(new FitContent { Height = true });
        Write(new("Title", card), title, 64, ink).Face = Fonts.Default.Bold;
        Write(new("Text", card), text, 44, ink);
        if (neutral is not null)
        {
            // Three have no room side by side.
            AddButton(AddRow(), yes, gold, DialogAnswer.Yes);
            AddButton(AddRow(), neutral, violet, DialogAnswer.Neutral);
            if (no is not null)
                AddButton(AddRow(), no, violet, DialogAnswer.No);
            return;
        }
        var row = AddRow();
        if (no is not null)
            AddButton(row, no, violet, DialogAnswer.No);
        AddButton(row, yes, gold, DialogAnswer.Yes);
    }

    Node AddRow()
    {
        var row = new Node("Buttons", card);
        row.Add(new LayoutItem { PreferredHeight = 132 });
        row.Add(new StackLayout { Widths = Sizing.Fill, Heights = Sizing.Fill, Spacing = 32 });
        return row;
    }

    void AddButton(Node row, string text, Plate plate, DialogAnswer answer)
    {
        var node = new Node(text, row);
        var face = node.Add(new Image { Painting = plate });
        var button = node.Add(new Button
        {
            Target = face,
            Colors = new(SKColors.White, SKColors.White, new(0xD0, 0xD0, 0xD0), SKColors.Gray),
        });
        button.OnClick.Add(() => Close(answer));
        node.Add(new StackLayout { Widths = Sizing.Fill, Heights = Sizing.Fill, Padding = new(16, 8, 16, 16) });
        node.Add(new LayoutItem { MinWidth = 160 });
        var label = Write(new("Text", node), text, 52, SKColors.White);
        label.Face = Fonts.Default.Bold;
        label.Outline = new(plate.Lip, 0.08f);
    }

    Label Write(Node node, string text, float size, SKColor color) =>
        node.Add(new Label { Text = text, FontSize = size, Color = color, IsVerbatim = isVerbatim, CatchesTouches = false });

    /// <summary>A rounded plate that stands on a darker lip.</summary>
    sealed record Plate(SKColor Top, SKColor Bottom, SKColor Lip, float Radius) : Painting
    {
        const float Depth = 10;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Lip };
            canvas.DrawRoundRect(0, 0, size.Width, size.Height, Radius, Radius, paint);
            paint.Shader = SKShader.CreateLinearGradient(default, new(0, size.Height), [Top, Bottom], SKShaderTileMode.Clamp);
            canvas.DrawRoundRect(0, 0, size.Width, size.Height - Depth, Radius, Radius, paint);
            paint.Shader.Dispose();
        }
    }
}
