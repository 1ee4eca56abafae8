namespace Linxi.Game;

/// <summary>Faces the hero and plays a gesture, which takes effect at an animation event.</summary>
sealed class BossGesture(ZombieBoss boss, string state, Action? worked = null) : BossAct
{
    const float Braking = 10;

    public override void Begin() => boss.anim.CrossFade(state, 0.2f);

    public override void Step()
    {
        boss.Brake(Braking);
        boss.FaceVictim();
    }

    public void End()
    {
        worked?.Invoke();
        boss.Done();
    }
}
