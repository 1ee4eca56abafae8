namespace Linxi.Host;

/// <summary>Calls back once in each run, when the tween's factor passes a threshold.</summary>
struct ProgressCallback
{
    bool armed;

    public void Arm() => armed = true;

    public void Check(float factor, float threshold, Action? callback)
    {
        if (!armed || callback == null || factor < threshold) return;
        armed = false;
        callback();
    }
}
