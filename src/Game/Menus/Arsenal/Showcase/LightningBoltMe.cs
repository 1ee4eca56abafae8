namespace Linxi.Game;

/// <summary>
/// Flickering arcs between pairs of points: now and then a strike of up to three flashes, each with a shape of its own. An arc
/// is a chain of quads that face the camera, drawn as one mesh.
/// </summary>
public sealed class LightningBoltMe : Component
{
    const int CacheSize = 4, MostFlashes = 3;

    /// <summary>The time without arcs after a weapon has appeared.</summary>
    const float CalmSeconds = 4;

    const float Overlap = 1.5f, PhotoSeconds = 0.25f;

    /// <summary>The bends to choose from: how far an arc leaves the straight line, over its length.</summary>
    public List<Curve> curves = [];

    public int spriteNumber = 40;
    public float thickness = 0.024f;
    public float scalePerlin = 0.12f;

    /// <summary>The longest pause between two strikes, in seconds.</summary>
    public float lightningInterval = 3;
    public Material lightMat;
    public SceneObject renderCamera;

    enum State { Hide, Run, Pause }

    readonly List<(SceneObject From, SceneObject To)> pairs = [];
    readonly List<SceneObject> itemList = [];
    Vector3[] noise = [];
    GroupMeshBaker cbaker = null!;
    State state;
    int flashes;
    float timeCounter;
    double lastInvisibleTime;

    /// <summary>Draws arcs between each child of an object and that child's own first child. Null ends them.</summary>
    public void Join(SceneObject? points)
    {
        pairs.Clear();
        if (points != null)
            pairs.AddRange(from start in points.Children where start.Children.Count > 0 select (start, start.Children[0]));
        lastInvisibleTime = Time.Now;
        Rest(lightningInterval);
    }

    /// <summary>Shows an arc right away, if the weapon has any, for long enough to be photographed.</summary>
    public void Strike()
    {
        if (pairs.Count == 0) return;
        flashes = 1;
        Flash(PhotoSeconds);
    }

    protected override void Created()
    {
        for (int i = 0; i < spriteNumber; i++)
        {
            var item = new SceneObject("item", Owner);
            item.Add<LightningItem>();
            itemList.Add(item);
        }
        cbaker = Owner.Add<GroupMeshBaker>();
        cbaker.AddDeleteObject([.. itemList], null);
        cbaker.combinedRender.SharedMaterial = lightMat;
        noise = MakeNoise(spriteNumber);
        Rest(lightningInterval);
    }

    protected override void Step()
    {
        if (pairs.Count == 0) return;
        if (pairs.Exists(pair => pair.From.IsDestroyed || pair.To.IsDestroyed))
        {
            Join(null);
            return;
        }
        if (!pairs[0].From.ActiveInScene) lastInvisibleTime = Time.Now;
        timeCounter -= Time.Delta;
        if (timeCounter > 0) return;
        if (state == State.Run && --flashes == 0) Rest(Rng.Cosmetic.Range(0.5f, 1f) * lightningInterval);
        else if (state == State.Run) Show(State.Pause, Rng.Cosmetic.Range(0.05f, 0.1f));
        else if (state == State.Pause) Flash(Rng.Cosmetic.Range(0.03f, 0.05f));
        else if (Time.Now - lastInvisibleTime >= CalmSeconds)
        {
            flashes = Rng.Cosmetic.Range(1, MostFlashes + 1);
            Flash(Rng.Cosmetic.Range(0.05f, 0.1f));
        }
    }

    /// <summary>Makes several sets of offsets for the quads of an arc.</summary>
    static Vector3[] MakeNoise(int count)
    {
        var perlin = new Perlin();
        float At(float place) => perlin.Noise(new(place));
        return
        [
            .. from set in Enumerable.Range(0, CacheSize)
            from item in Enumerable.Range(0, count)
            let start = 0.25f * set + 0.01f
            let along = 1.25f * item / count
            select new Vector3(At(start + along), At(1.2f * start + along), At(0.7f * start + along)),
        ];
    }

    void Rest(float seconds) => Show(State.Hide, seconds);

    void Flash(float seconds)
    {
        UpdateLight();
        Show(State.Run, seconds);
    }

    void Show(State next, float seconds)
    {
        state = next;
        timeCounter = seconds;
        cbaker.combinedRender.On = state == State.Run;
    }

    /// <summary>Gives the arc a new shape between the points of a random pair.</summary>
    void UpdateLight()
    {
        var (start, end) = pairs[Rng.Cosmetic.Range(0, pairs.Count)];
        if (Rng.Cosmetic.Range(0, 2) == 0) (start, end) = (end, start);
        var bend = curves.Count > 0 ? Rng.Cosmetic.Pick(curves) : null;
        int set = Rng.Cosmetic.Range(0, CacheSize) * spriteNumber;
        var towardsCamera = Quaternion.LookRotation((start.Position + end.Position) / 2 - renderCamera.Position);
        var toScreen = Quaternion.Conjugate(towardsCamera);

        Vector3 PlaceOf(int item)
        {
            float along = (float)item / spriteNumber;
            return Vector3.Lerp(start.Position, end.Position, along) + end.Up * (bend?.Evaluate(along) ?? 0)
                + noise[set + item % spriteNumber] * scalePerlin * (1 - 2 * Math.Abs(along - 0.5f));
        }

        for (int i = 0; i < spriteNumber; i++)
        {
            var (from, to) = (PlaceOf(i), PlaceOf(i + 1));
            var segment = toScreen.Rotate(to - from);
            itemList[i].Position = (from + to) / 2;
            itemList[i].Rotation =
                towardsCamera * Quaternion.FromEuler(0, 0, MathF.Atan2(segment.Y, segment.X) * Geometry.ToDegrees);
            itemList[i].LocalScale = new(segment.Length() * Overlap, thickness, 1);
        }
    }
}
