namespace Linxi.Game;

/// <summary>A moving stone that breaks at any hit and adds its score, even a negative one. Parameters: distance, speed.</summary>
public sealed class GameItemOneBrick : GameItemInteractive
{
    public int score = 10;

    /// <summary>The distance that the stone has still to move.</summary>
    public float zMove;

    /// <summary>Units per second; negative for backwards.</summary>
    public float speed = 10;

    bool isBroken;

    public override void Show()
    {
        base.Show();
        Parameters.Read(ref zMove).Read(ref speed);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isBroken) return;
        PrefabResources.Spawn("Item/StoneBreakEffect", Owner.Position);
        AudioManager.INSTANCE.Play("Effect/hit_rock");
        RangeScore.Add(score, RangeScore.Above(postion));
        Remove();
    }

    protected override void Step()
    {
        if (zMove <= 0) return;
        float distance = speed * Time.Delta;
        zMove -= Math.Abs(distance);
        Owner.Position += Owner.Forward * distance;
        if (zMove <= 0) Remove();
    }

    void Remove()
    {
        isBroken = true;
        Owner.Active = false;
        Owner.Destroy();
    }
}
