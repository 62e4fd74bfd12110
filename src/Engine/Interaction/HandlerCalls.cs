using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

static class HandlerCalls
{
    /// <summary>Calls a handler unless it is inactive or destroyed; an exception is logged and swallowed.</summary>
    public static void Tell<THandler, TArgument>(this THandler? handler, TArgument argument, Action<THandler, TArgument> call)
        where THandler : class
    {
        if (handler is not Component { IsRunning: true } component)
            return;
        try
        {
            call(handler, argument);
        }
        catch (Exception e)
        {
            Log.Error($"[Input] {component.GetType().Name} failed on '{component.Node.Name}'", e);
        }
    }
}
