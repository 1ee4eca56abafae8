namespace Linxi.Bot;

/// <summary>
/// Names what appears or vanishes before the player's eyes: in the picture, in the open and near. Whatever falls, is thrown,
/// bursts, dissolves or grows may do so.
/// </summary>
sealed class PopIns
{
    const float Range = 45;

    // What covers less of the picture's height isn't noticed, such as a box that has just begun to grow.
    const float SmallestSize = 0.035f;

    // How far below something there may be ground, if it stands there.
    const float FallHeight = 0.8f;

    // The reach of a burst beyond what it hides, and how long it does.
    const float BurstReach = 3, BurstSeconds = 0.5f;

    readonly List<string> found = [];
    Dictionary<ModelRenderer, Bounds> models = [];
    Dictionary<ParticleSystem, double> bursts = [];
    View? view;

    public IReadOnlyList<string> Found => found;

    /// <summary>Whether the last step had any.</summary>
    public bool HasNew { get; private set; }

    public void Step()
    {
        int known = found.Count;
        Compare();
        HasNew = found.Count > known;
    }

    void Compare()
    {
        var (lastModels, lastView) = (models, view);
        var camera = Scene.All<Camera>().Find(static camera => camera is { On: true, Clear: CameraClear.Sky });
        view = camera?.View;
        models = Scene.All<ModelRenderer>()
            .Where(model => model is { On: true, Mesh: not null, SharedMaterial.Shader.Blending: not Blending.Add } && camera?.Layers.Has(model.Owner.Layer) == true)
            .Where(model => !MayPopUp(model.Owner))
            .ToDictionary(model => model, model => model.Bounds);
        bursts = Scene.All<ParticleSystem>().ToDictionary(burst => burst, burst => bursts.GetValueOrDefault(burst, Time.Now));
        // After a cut everything is new, and at the start the loading screen still covers it.
        if (lastView is not { } lastEye || view is not { } eye || Scene.All<LoadingScreen>().Count > 0) return;

        var come = models.Where(model => !lastModels.ContainsKey(model.Key)).ToList();
        var gone = lastModels.Where(model => !models.ContainsKey(model.Key)).ToList();
        if (come.Count + gone.Count == 0) return;
        var fresh = bursts.Where(burst => Time.Now - burst.Value < BurstSeconds).Select(burst => burst.Key.Owner).ToList();

        bool IsNoticed(ModelRenderer model, Bounds bounds, Dictionary<ModelRenderer, Bounds> others) =>
            lastEye.Sees(bounds) && IsInTheOpen(eye, model, bounds) && !IsHeld(model, others)
            && !fresh.Exists(burst => burst.Root != model.Owner.Root && bounds.DistanceTo(burst.Position) < BurstReach);

        // A model that takes another's place is the same thing.
        bool IsReplaced(Bounds bounds, List<KeyValuePair<ModelRenderer, Bounds>> others) =>
            others.Exists(other => other.Value.DistanceTo(bounds.Center) == 0);

        foreach (var (model, bounds) in come)
            if (IsNoticed(model, bounds, lastModels) && !IsReplaced(bounds, gone) && StandsOnGround(bounds))
                Report(model, bounds, "appears");
        foreach (var (model, bounds) in gone)
            if (IsNoticed(model, bounds, models) && !IsReplaced(bounds, come) && !IsDissolving(model))
                Report(model, bounds, "vanishes");
    }

    void Report(ModelRenderer model, Bounds bounds, string what)
    {
        var root = model.Owner.Root;
        string name = model.Owner == root ? root.Name : $"{root.Name}/{model.Owner.Name}";
        float distance = Vector3.Distance(view!.Value.Position, bounds.Center);
        found.Add($"{Time.Now:0.0} s: {name} {what} at {bounds.Center:0}, {distance:0} away");
    }

    /// <summary>
    /// Targets of a range, what is shot or thrown or shatters, and crowds of small things: splinters, birds, shreds of fog.
    /// A boss has an entrance of his own, and the Spider comes and goes.
    /// </summary>
    static bool MayPopUp(SceneObject thing) => thing.GetAbove<GroupMeshBaker>() != null || thing.GetAbove<GunBulletBase>() != null
        || thing.GetAbove<CShatterTool>() != null || thing.GetAbove<CshatterAllBreak>() != null
        || thing.GetAbove<ZombieBoss>() != null
        || thing.GetAbove<GameItemTarget>() != null || thing.GetAbove<GameItemTargetTime>() != null
        || thing.GetAbove<GameItemInteractive>() is GameItemWineBottle or GameItemOneBrick or GameItemZombieThrow;

    /// <summary>Whether it is a muzzle flash, a tool or a load of somebody who stays.</summary>
    static bool IsHeld(ModelRenderer model, Dictionary<ModelRenderer, Bounds> others) => model is not SkinnedRenderer
        && others.Keys.Any(other => other is SkinnedRenderer && other.Owner.Root == model.Owner.Root);

    static bool IsDissolving(ModelRenderer model) => model.SharedMaterial?.GetFloat("_Amount") > 0;

    static bool StandsOnGround(Bounds bounds) =>
        Physics.Raycast(bounds.Center, -Vector3.UnitY, bounds.Size.Y / 2 + FallHeight, LayerMask.Of("Scene")) != null;

    static bool IsInTheOpen(View eye, ModelRenderer model, Bounds bounds)
    {
        float distance = Vector3.Distance(eye.Position, bounds.Center);
        if (distance > Range || eye.ScreenFraction(bounds.Center, bounds.Size.Y) < SmallestSize) return false;
        Vector3 half = eye.Right * (bounds.Size.X + bounds.Size.Z) / 8, up = new(0, bounds.Size.Y / 4, 0);
        return new[] { up, -up, half, -half }.Count(offset => IsVisible(eye, model, bounds.Center + offset)) >= 2;
    }

    static bool IsVisible(View eye, ModelRenderer model, Vector3 point)
    {
        if (eye.WorldToViewport(point) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }) return false;
        var line = point - eye.Position;
        var hit = Physics.Raycast(eye.Position, line, line.Length(), GunBulletBase.Shootable);
        return hit == null || hit.Value.Object.Root == model.Owner.Root;
    }
}
