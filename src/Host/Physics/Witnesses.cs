namespace Linxi.Host;

/// <summary>Calls those components of an object that listen for something, with the same care as a hook.</summary>
static class Witnesses
{
    public static void Tell<TListener, TNews>(SceneObject owner, TNews news, Action<TListener, TNews> call)
    {
        for (int i = 0; i < owner.Components.Count; i++)
        {
            if (owner.Components[i] is not ({ IsRunning: true } component and TListener listener)) continue;
            try
            {
                call(listener, news);
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
    }
}
