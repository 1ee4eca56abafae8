namespace Linxi.Host;

/// <summary>Notifies the listeners among an object's components. An error in one is logged, as with a hook.</summary>
static class PhysicsEvents
{
    public static void Notify<TListener, TEvent>(SceneObject owner, TEvent data, Action<TListener, TEvent> call)
    {
        for (int i = 0; i < owner.Components.Count; i++)
        {
            if (owner.Components[i] is not ({ IsRunning: true } component and TListener listener)) continue;
            try
            {
                call(listener, data);
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
    }
}
