using System.Runtime.CompilerServices;

namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Makes work tell where it came from when it fails.</summary>
public static class ActionExtensions
{
    /// <summary>The same work; a failure is reported together with the place of this call, and goes on to who runs it.</summary>
    public static Action WithContextLogging(
        this Action action,
        [CallerMemberName] string callerName = "",
        [CallerFilePath] string callerFilePath = "",
        [CallerLineNumber] int callerLineNumber = 0)
    {
        ArgumentNullException.ThrowIfNull(action);
        return () =>
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                FirebaseLog.Error(
                    $"Exception occurred in MainThreadDispatcher:\n  Error Message: {e.Message}\n"
                    + $"  Source: {callerName} in {callerFilePath}:{callerLineNumber}\n  Stack Trace: {e.StackTrace}");
                throw;
            }
        };
    }
}
