namespace Linxi.Host;

/// <summary>Calls methods by name, for content: layouts, animation events and tween ends. Code passes delegates.</summary>
public static class Messages
{
    /// <summary>Whether a component of the object has a public method of that name.</summary>
    public static bool Understands(SceneObject target, string name) => target.Components.Any(component => Has(component, name));

    internal static bool Has(Component component, string name) => ClassInfo.Of(component.GetType()).Operations.ContainsKey(name);

    internal static void Send(SceneObject target, string name, object? argument, bool required)
    {
        if (!target.ActiveInScene) return;
        using var receivers = Scratch<Component>.Borrow();
        foreach (var component in target.Components)
            receivers.Items.Add(component);
        bool received = false;
        foreach (var component in receivers.Items)
            received |= !component.IsDestroyed && Deliver(component, name, argument);
        if (required && !received) Log.Error($"Nothing on {target.Path} has the operation \"{name}\"");
    }

    internal static bool Deliver(Component component, string name, object? argument)
    {
        if (Choose(component, name, argument) is not { } method) return false;
        try
        {
            if (method.Parameter == null) method.Invoker.Invoke(component);
            else method.Invoker.Invoke(component, argument);
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
        return true;
    }

    static ClassInfo.Method? Choose(Component component, string name, object? argument)
    {
        if (!ClassInfo.Of(component.GetType()).Operations.TryGetValue(name, out var overloads)) return null;
        ClassInfo.Method? parameterless = null;
        foreach (var method in overloads)
        {
            if (method.Parameter == null) parameterless ??= method;
            else if (method.Parameter.IsInstanceOfType(argument)) return method;
        }
        return parameterless;
    }
}
