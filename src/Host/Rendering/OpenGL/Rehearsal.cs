namespace Linxi.Host;

/// <summary>
/// Prepares a level behind its loading screen. Once all is uploaded, the level is drawn in parts, within the budget of each frame,
/// and then whole. So the first frame that the player sees has little left to compile or to allocate.
/// </summary>
sealed class Rehearsal(WarmUp warmUp)
{
    enum Stage { Loading, Loaded, Unloading, Uploading, Parts, Freed, Whole, Over }

    Stage stage = Stage.Over;

    // Counted over all draw lists of a frame.
    int item, firstItem, nextItem;

    /// <summary>Whether the level is loaded, but not ready to be seen.</summary>
    public bool IsBusy => stage is > Stage.Loading and < Stage.Over;

    /// <summary>Whether this frame draws the covered level.</summary>
    public bool IsDrawing { get; private set; }

    public void BeginLoading() => stage = Stage.Loading;

    public void EndLoading() => stage = Stage.Loaded;

    public void End()
    {
        // The load failed, or the window is minimized.
        if (stage < Stage.Freed) FreeMemory();
        (stage, IsDrawing) = (Stage.Over, false);
    }

    /// <summary>Call before each frame.</summary>
    public void Advance()
    {
        bool hasDrawnAll = IsDrawing && item <= nextItem;
        (item, firstItem) = (0, nextItem);
        switch (stage)
        {
            // The frame in which the level is loaded has had enough to do.
            case Stage.Loaded or Stage.Freed or Stage.Whole:
                stage++;
                break;
            case Stage.Unloading:
                // Otherwise earlier levels would stay in memory beside the textures that are still being uploaded.
                Assets.UnloadUnused();
                stage++;
                break;
            case Stage.Uploading when warmUp.IsDone:
                firstItem = nextItem = 0;
                stage++;
                break;
            case Stage.Parts when hasDrawnAll:
                FreeMemory();
                stage++;
                break;
            default:
                CollectGarbage();
                break;
        }
        IsDrawing = stage is Stage.Parts or Stage.Whole;
    }

    /// <summary>Frees memory while nobody can notice the stall, in a frame that has no other long work.</summary>
    public void CollectGarbage()
    {
        if (stage < Stage.Parts && !FrameBudget.IsSpent && ProcessMemory.HasGarbage) ProcessMemory.CollectAndTrim();
    }

    /// <summary>Whether the next item of the level's draw lists belongs to this frame's part.</summary>
    public bool Takes()
    {
        int index = item++;
        if (stage == Stage.Parts && (index < firstItem || index > firstItem && FrameBudget.IsSpent)) return false;
        nextItem = item;
        return true;
    }

    // The order matters, as unloading returns all free memory to the system.
    void FreeMemory()
    {
        warmUp.End();
        Assets.UnloadUnused();
    }
}
