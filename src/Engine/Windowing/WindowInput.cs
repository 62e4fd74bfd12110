/*
 * Turns SDL events into the game's input: Handle picks a case, converts positions to pixels
 * counted from the bottom edge and passes the result to the game. Mouse positions go through
 * FromWindow, while touches arrive as fractions of the window and are scaled in Send. The finger
 * list, the last left release and the time of the last fractional wheel turn carry over between
 * calls, so events must be handled in the order they arrive.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;
using SDL;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Translates window events into input for the game.</summary>
sealed unsafe class WindowInput(GameWindow window, GameInstance game)
{
    const SDL_FingerID Lifted = 0;

    // Under some window managers a quick click arrives twice in a row; no finger is that fast. At two points it is two clicks,
    // which were made during a long frame and read together.
    const ulong ShortestPause = 20_000_000;

    // A finger's place in this list is its pointer number.
    readonly List<SDL_FingerID> fingers = [];
    /// <summary>
    /// Holds the last left release, not the press, so the pause is measured from letting go to
    /// pressing again.
    /// </summary>
    SDL_MouseButtonEvent lastClick;
    ulong lastSmallTurn;

    /// <summary>Forwards an event; true when it needs a prompt frame.</summary>
    public bool Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                game.Send(new(InputKind.PointerMove) { Point = FromWindow(e.motion.x, e.motion.y) });
                return false;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                var isSamePoint = (e.button.x, e.button.y) == (lastClick.x, lastClick.y);
                // Timestamps are in nanoseconds, so the limit is 20 ms: a press 10 ms after a
                // release at the same point is dropped, one 30 ms after it is sent.
                if (isSamePoint && e.button.timestamp - lastClick.timestamp < ShortestPause)
                    return false;
                game.Send(new(InputKind.PointerDown) { Point = FromWindow(e.button.x, e.button.y) });
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                lastClick = e.button;
                game.Send(new(InputKind.PointerUp) { Point = FromWindow(e.button.x, e.button.y) });
                return true;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var turn = new Vector2(e.wheel.x, e.wheel.y);
                // A fractional turn marks a swipe, and the mark lasts one second because a swipe
                // can also yield whole numbers. On macOS a turn of 1 that follows one of 0.3
                // within that second is still divided, to 0.125.
                if (turn != Vector2.Round(turn))
                    lastSmallTurn = e.wheel.timestamp;

                // On macOS two fingers make a tenth of a turn for each point. By that, a list in a window of 540 points would run
                // eight times as far as they do.
                var isSwipe = OperatingSystem.IsMacOS() && e.wheel.timestamp - lastSmallTurn < 1_000_000_000;
                game.Send(new(InputKind.Wheel)
                {
                    Point = FromWindow(e.wheel.mouse_x, e.wheel.mouse_y),
                    Wheel = isSwipe ? turn / 8 : turn,
                });
                return false;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Send(InputKind.PointerMove, e.tfinger);
                return false;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Send(InputKind.PointerDown, e.tfinger);
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Send(InputKind.PointerUp, e.tfinger);
                return true;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                // Forgetting all fingers makes the next touch start again at pointer 0.
                fingers.Clear();
                game.Send(new(InputKind.Cancel));
                return false;
            // The game does not get this press. Repeats while F11 is held fall through to the next
            // case and arrive there as Key.None, so holding it does not switch back and forth.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11 && !e.key.repeat:
                window.IsFullScreen = !window.IsFullScreen;
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Send(InputKind.KeyDown, e.key);
                return true;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Send(InputKind.KeyUp, e.key);
                return false;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                game.Send(new(InputKind.Text) { Text = Marshal.PtrToStringUTF8((nint)e.text.text) ?? "" });
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Keys without an entry become Key.None, and their events are still sent.
    /// </summary>
    static Key KeyOf(SDL_Keycode code) =>
        code switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_SPACE => Key.Space,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
            SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
            SDL_Keycode.SDLK_A => Key.A,
            SDL_Keycode.SDLK_C => Key.C,
            SDL_Keycode.SDLK_S => Key.S,
            SDL_Keycode.SDLK_V => Key.V,
            SDL_Keycode.SDLK_X => Key.X,
            SDL_Keycode.SDLK_F12 => Key.F12,
            _ => Key.None,
        };

    /// <summary>
    /// The GUI modifier counts as Control, so shortcuts also work with the Command key of a Mac.
    /// </summary>
    void Send(InputKind kind, in SDL_KeyboardEvent key) =>
        game.Send(new(kind)
        {
            Key = KeyOf(key.key),
            Control = (key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
            Shift = (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
        });

    /// <summary>
    /// A finger keeps its number until it lifts, and the lowest free place is used first. With A at
    /// 0 and B at 1, lifting A frees place 0; a new finger C takes it while B stays 1. Places are
    /// marked as free instead of removed, because removal would renumber the fingers behind them.
    /// </summary>
    void Send(InputKind kind, in SDL_TouchFingerEvent touch)
    {
        var pointer = fingers.IndexOf(touch.fingerID);
        if (pointer < 0)
        {
            pointer = fingers.IndexOf(Lifted);
            if (pointer < 0)
            {
                pointer = fingers.Count;
                fingers.Add(Lifted);
            }
        }
        fingers[pointer] = kind == InputKind.PointerUp ? Lifted : touch.fingerID;
        var size = window.PixelSize;
        game.Send(new(kind) { Pointer = pointer, Point = new(touch.x * size.Width, (1 - touch.y) * size.Height) });
    }

    /// <summary>
    /// SDL counts y downwards in window units, the game upwards in pixels. With density 2 and a
    /// height of 1200 pixels, y = 100 becomes 1200 - 200 = 1000.
    /// </summary>
    Vector2 FromWindow(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window.Handle);
        return new(x * density, window.PixelSize.Height - y * density);
    }
}
