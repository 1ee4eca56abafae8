namespace Linxi.Game;

/// <summary>What the noise of a level object does to the zombies.</summary>
static class ZombieCalls
{
    public static void OpenDoors()
    {
        foreach (var zombie in Scene.All<ZombieDoor>()) zombie.WakeUp();
    }

    /// <summary>Makes the object a target that takes no harm, and sends every zombie there that finds a way.</summary>
    public static ZombieTarget Lure(SceneObject lure)
    {
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            if (Navigation.Path(zombie.Owner.Position, lure.Position) != null) zombie.LureTo(lure);
        }
        return lure.Add<ZombieTargetCarNoHp>();
    }

    /// <summary>Those who were lured go back to the nearest person, or to the hero.</summary>
    public static void Release(ZombieTarget lure)
    {
        ZombieTarget.targets.Remove(lure);
        foreach (var zombie in StgZombieBornDealer.zombies)
        {
            if (zombie.target != lure.Owner) continue;
            zombie.target = ZombieTarget.Get(zombie.Owner.Position)?.Owner ?? HeroController.INSTANCE?.Owner;
            zombie.ResetPath();
            zombie.AttackToWalk();
        }
        lure.Destroy();
    }
}
