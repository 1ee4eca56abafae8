namespace Linxi.Game;

public sealed partial class CShatterTool
{
    /// <summary>The side to which the pieces fly. Only the sign of y counts: below 0 they fly down, otherwise up.</summary>
    public Vector3 forcePosition = Vector3.UnitZ;

    /// <summary>
    /// The range of the force that pushes a piece for one tick, and the greatest random deviation of its direction in degrees.
    /// </summary>
    public float explosionForceMin, explosionForceMax, forceAngle;

    /// <summary>The range of the impulse that sets a piece spinning.</summary>
    public float explosionTorqMin, explosionTorqMax;

    /// <summary>Whether every piece weighs 1, instead of twice its area.</summary>
    public bool isSameWeight;

    const float ExplosionRadius = 1000;

    readonly List<SceneObject> objectList = [];
    GroupMeshBaker? baker;
    SceneObject? burst;
    int removeAllBreaksCount;

    /// <summary>The level object to which the pane belongs.</summary>
    SceneObject Whole => Owner.GetAbove<StgPrefabAbs>()?.Owner ?? Owner;

    Vector3 PushFrom => Owner.Rotation.Rotate(forcePosition.Y < 0 ? Vector3.UnitY : -Vector3.UnitY);

    /// <summary>Breaks the whole pane, once. A frame that can't break stays.</summary>
    public void RemoveAllPoly()
    {
        if (isAllRemoved) return;
        isAllRemoved = true;
        var standing = graph?.runTimePoly.Select(poly => poly.id) ?? Enumerable.Range(0, pattern.polyData.Count);
        var piecesOf = standing.Where(pattern.CanBreak).ToDictionary(id => id, CreateBreak);
        if (piecesOf.Count == 0) return;

        Show(pattern.Meshes.precalculateBorderMesh?.ToMesh(vertexColor));
        ClearTheWay();
        EffectPool.FreeOn(Owner);
        foreach (var (group, outline) in pattern.polyBreakGroup.Zip(pattern.Meshes.precalculateBigBreaksMesh))
        {
            // A piece that has been shot out of a group before would come back with the group's slab.
            if (!group.edgeIndex.TrueForAll(piecesOf.ContainsKey)) continue;
            var slab = CreateBigBreak(outline, group.edgeIndex.Count);
            foreach (int id in group.edgeIndex)
            {
                slab.Carry(piecesOf[id]);
                piecesOf.Remove(id);
            }
        }
        foreach (var piece in piecesOf.Values.SelectMany(pieces => pieces))
            BreaksAddPhysics(piece);

        removeAllBreaksCount = objectList.Count;
        if (isEnableBaker)
        {
            baker = Owner.Add<GroupMeshBaker>();
            baker.AddDeleteObject([.. objectList], null);
            baker.combinedRender.SharedMaterial = breaksMat ?? mat;
        }
        if (sound != null) AudioManager.INSTANCE.PlayAt(sound, Owner.Position);
        burst = debris?.Copy(null, Whole.Position, Whole.Rotation);
        burst?.Get<ParticleSystem>()?.Tint *= vertexColor;
        burst?.Active = true;
    }

    /// <summary>Removes the pieces and, if the border has broken too, the object itself.</summary>
    public void DoDestroy()
    {
        baker?.Destroy();
        baker = null;
        foreach (var piece in objectList)
            piece.Destroy();
        objectList.Clear();
        if (pattern.canBorderBreak) Owner.Destroy();
    }

    /// <summary>Called by a piece that has reached its end. After the last one, all of them are removed.</summary>
    public void RemoveCountNumber()
    {
        if (--removeAllBreaksCount == 0) DoDestroy();
    }

    internal void BreaksAddPhysics(WallBreak piece, float forceAdded = 1, float angleAdd = 0)
    {
        var rng = Rng.Cosmetic;
        var axis = new Vector3(rng.Range(-1f, 1), rng.Range(-1f, 1), rng.Range(-1f, 1)).Normalized;
        float spin = rng.Range(explosionTorqMin, explosionTorqMax);
        float angle = Math.Clamp(forceAngle + angleAdd, 0, 90);
        var stray = Quaternion.FromEuler(rng.Range(-angle, angle), rng.Range(-angle, angle), 0).Rotate(Vector3.UnitZ);
        float force = rng.Range(explosionForceMin, explosionForceMax) * forceAdded;

        var source = piece.Owner;
        var body = source.Add(new RigidBody { Mass = isSameWeight ? 1 : piece.mass });
        body.AddExplosion(source.Position + Quaternion.LookRotation(piece.dir).Rotate(stray), force, ExplosionRadius);
        var localSpin = Quaternion.Conjugate(source.Rotation).Rotate(axis * spin);
        body.AngularVelocity = source.Rotation.Rotate(localSpin / BoxInertia(SolidSize(piece.mesh), body.Mass));
        piece.AddCollider(NewCollider(piece.mesh), body.Velocity);
    }

    // The body has no inertia of its own until the collider is on.
    static Vector3 BoxInertia(Vector3 box, float mass)
    {
        var squares = box * box;
        return mass / 12 * new Vector3(squares.Y + squares.Z, squares.X + squares.Z, squares.X + squares.Y);
    }

    /// <summary>Creates the pieces of one polygon, one for each layer, in their place and without a body yet.</summary>
    List<WallBreak> CreateBreak(int polygon) =>
        pattern.Meshes.precalculateBreaksMesh[polygon].ConvertAll(mesh => CreatePiece<WallBreak>("Break", mesh));

    WallBreaks CreateBigBreak(MeshStruct outline, int breaksNumber)
    {
        var slab = CreatePiece<WallBreaks>("BreakGroup", outline);
        BreaksAddPhysics(slab, breaksNumber);
        return slab;
    }

    T CreatePiece<T>(string name, MeshStruct mesh) where T : WallBreak, new()
    {
        var piece = new SceneObject(name)
        {
            Layer = Layers.Named(BreaksLayer),
            Position = Owner.ToWorld(mesh.centerPoint),
            Rotation = Owner.Rotation,
        };
        var coloured = mesh.ToMesh(vertexColor);
        piece.Add(new MeshRenderer { CastsShadow = false, Mesh = coloured, SharedMaterial = breaksMat ?? mat });
        if (isAllRemoved) objectList.Add(piece);
        return piece.Add(new T { tool = this, mesh = coloured, mass = mesh.weight, dir = PushFrom, isCounted = isAllRemoved });
    }

    /// <summary>Opens the way for shots and walkers, and removes the shadow.</summary>
    void ClearTheWay()
    {
        Owner.Get<Collider>()?.On = false;
        foreach (var part in Whole.GetAllBelow<Component>())
            if (part is BlobShadow or NavObstacle) part.On = false;
    }
}
