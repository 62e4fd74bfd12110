/*
 * Every trigger, be it a resize, an Android orientation change, a scene load or a newly stored
 * choice, ends in Evaluate, which works out the orientation afresh and raises the three signals
 * only if it differs from the last result. Scene loads go through Report, which raises the middle
 * signal once more regardless. The result lives in a per-game static value, so static readers and
 * listeners need no reference to the instance.
 */
namespace Kestrane.Game.Ui.Orientation;

/// <summary>
/// Decides between portrait and landscape: by the player's stored choice, else by the window's shape. It also sets
/// <see cref="Screen.IsLandscape"/>, so canvases, layout rules and <see cref="OrientationUpdater"/>s always agree.
/// </summary>
public sealed class ScreenOrientationSwitcher : StrictSingleton<ScreenOrientationSwitcher>
{
    public const string KEY_ORIENTATION = "ScreenOrientation";

    const int FollowWindow = 0;
    const int Portrait = 1;
    const int Landscape = 2;

    static readonly PerGame<bool> isVertical = new(() => false);

    public static readonly Signal<bool> PreOrientationChange = new();

    /// <summary>Raised with <see cref="IsVertical"/> when it changes, and once at the start of every scene.</summary>
    public static readonly Signal<bool> OnOrientationChange = new();

    public static readonly Signal<bool> PostOrientationChange = new();

    public bool AllowPhoneLandscape { get; init; } = true;

    public bool AllowPhonePortrait { get; init; } = true;

    public bool AllowTabletLandscape { get; init; } = true;

    public bool AllowTabletPortrait { get; init; } = true;

    /// <summary>Whether the stored choice counts.</summary>
    public bool ControlsOrientation { get; init; } = true;

    /// <summary>
    /// Until an instance is available, the screen's own shape answers.
    /// </summary>
    public static bool IsVertical => Available ? isVertical.Value : !Screen.IsLandscape;

    /// <summary>The stored choice: 0 follows the window, 1 is upright, anything else is wide.</summary>
    [DebugOption("Screen", "Orientation (0 window, 1 tall, 2 wide)", Min = 0, Max = 2)]
    public static int CurrentOrientationSettings
    {
        get => Available && Instance.ControlsOrientation ? QVPrefs.GetInt(KEY_ORIENTATION) : FollowWindow;
        set
        {
            if (!Available || !Instance.ControlsOrientation)
                return;
            // Stored first, because Evaluate reads the choice back through the getter.
            QVPrefs.SetInt(KEY_ORIENTATION, value);
            SetOrientation(value);
            Instance.Evaluate();
        }
    }

    /// <summary>
    /// With auto-rotation off this is false on phones and tablets alike, so a wide window that is
    /// being followed still gets portrait.
    /// </summary>
    bool AllowLandscape =>
        AndroidScreenOrientationHandler.IsAutoRotationOn
        && (DeviceInfo.IsDeviceTablet ? AllowTabletLandscape : AllowPhoneLandscape);

    bool AllowPortrait => DeviceInfo.IsDeviceTablet ? AllowTabletPortrait : AllowPhonePortrait;

    /// <summary>Creates the game's instance.</summary>
    public static void Start() => new Node(nameof(ScreenOrientationSwitcher)).Add<ScreenOrientationSwitcher>();

    protected override void OnCreated()
    {
        base.OnCreated();
        InitAutoRotateSettings();
        Screen.OnResized.Add(Evaluate, this);
        AndroidScreenOrientationHandler.AndroidScreenOrientationChange.Add(Evaluate, this);
        Scenes.OnLoaded.Add(_ => Report(), this);
        Report();
    }

    static void SetOrientation(int choice) =>
        Log.Info($"[ScreenOrientationSwitcher] Orientation {choice} requested; the window keeps its shape.");

    void InitAutoRotateSettings()
    {
        if (!AllowLandscape && !AllowPortrait)
            Log.Error("no orientations are enabled in ScreenOrientationSwitcher");
        else if (ControlsOrientation && AllowLandscape != AllowPortrait)
            SetOrientation(AllowPortrait ? Portrait : Landscape);
    }

    /// <summary>
    /// After a change listeners hear the signal twice, from Evaluate and from here, so their
    /// handlers must bear repetition.
    /// </summary>
    void Report()
    {
        Evaluate();
        OnOrientationChange.Raise(IsVertical);
    }

    void Evaluate()
    {
        var choice = CurrentOrientationSettings;
        var isTall = Screen.Height >= Screen.Width;
        // A square window counts as tall. If neither orientation is allowed, portrait wins; a
        // stored choice ignores the allow flags.
        var vertical = choice == FollowWindow ? (isTall && AllowPortrait) || !AllowLandscape : choice == Portrait;
        var hasChanged = vertical != isVertical.Value;
        isVertical.Value = vertical;
        // Null leaves the window's shape in charge. A tall window with portrait disallowed gives
        // true, and a stored choice forces its shape even where the window already matches. It is
        // set before the signals, so handlers see the new state.
        Screen.ForcedLandscape = choice == FollowWindow && vertical == isTall ? null : !vertical;
        if (!hasChanged)
            return;
        PreOrientationChange.Raise(vertical);
        OnOrientationChange.Raise(vertical);
        PostOrientationChange.Raise(vertical);
    }
}
