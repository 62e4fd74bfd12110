using System.Runtime.CompilerServices;

namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Adds the call site to the failures of an action.</summary>
public static class ActionExtensions
{
    /// <summary>Wraps an action so that an exception is logged with this call site and then rethrown.</summary>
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
