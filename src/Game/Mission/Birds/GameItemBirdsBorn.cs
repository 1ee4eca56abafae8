namespace Linxi.Game;

/// <summary>A group of crows, one at the start of each path below it. A shot at one scares those around it.</summary>
public sealed class GameItemBirdsBorn : StgPrefabAbs
{
    const float ScareRange = 15;

    readonly List<SingleBirdAdvance> birdsList = [];

    public override void Show()
    {
        base.Show();
        foreach (var path in Owner.GetAllBelow<ZombiePath>())
        {
            if (PrefabResources.Spawn("Item/BirdAdvance")?.Get<SingleBirdAdvance>() is not { } bird) return;
            bird.Init(path, this);
            birdsList.Add(bird);
        }
    }

    public void NotifyBirds(Vector3 position)
    {
        foreach (var bird in birdsList)
            if (!bird.IsDestroyed && Vector3.Distance(bird.Owner.Position, position) < ScareRange) bird.DoFly();
    }
}
