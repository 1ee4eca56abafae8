namespace Linxi.Game;

/// <summary>
/// The Doctor calls zombies, enrages them and laughs, each at its time, until he has lost the health that he can lose here. Then
/// he finishes his current deed, unless a charge is to follow.
/// </summary>
sealed class DoctorStand : BossAct
{
    const float Braking = 10, Rest = 1;

    readonly ZombieDoctorBoss doctor;
    readonly DoctorStandNode node;

    /// <summary>The deeds in their order of priority.</summary>
    readonly Deed[] deeds;

    Deed? current;
    float timer;

    public DoctorStand(ZombieDoctorBoss doctor, DoctorStandNode node)
    {
        (this.doctor, this.node) = (doctor, node);
        deeds =
        [
            new(node.startCallInterval, node.callInterval, node.callDuration, doctor.BeginCall, () => doctor.EndCall(node.Waves)),
            new(node.startTelecontrolInterval, node.telecontrolInterval, node.telecontrolDuration, doctor.BeginCommand,
                doctor.EndCommand),
            new(node.startLaughInterval, node.laughInterval, node.laughDuration, doctor.BeginLaughter, doctor.EndLaughter),
        ];
    }

    public bool IsBusy => current != null;

    public override bool CanBreakOff => !IsBusy || node.root.IsNextType(typeof(DoctorMoveToHeroNode));

    public override void Step()
    {
        doctor.FaceVictim();
        doctor.Brake(Braking);
        if (current != null)
        {
            if ((timer += Time.Delta) > current.Duration) EndDeed(current);
            return;
        }
        foreach (var deed in deeds)
            deed.Clock += Time.Delta;
        if (Array.Find(deeds, static deed => deed.Clock > deed.Interval) is { } due) BeginDeed(due);
    }

    public override void Leave()
    {
        if (current != null) doctor.Relax();
    }

    void BeginDeed(Deed deed)
    {
        (current, timer, deed.Clock) = (deed, 0, 0);
        deed.Begin();
    }

    void EndDeed(Deed deed)
    {
        current = null;
        doctor.Relax();
        deed.End();
        foreach (var other in deeds)
            other.Clock = Math.Max(other.Clock - Rest, 0);
    }

    sealed class Deed(float startInterval, float interval, float duration, Action begin, Action end)
    {
        public readonly float Interval = interval, Duration = duration;
        public readonly Action Begin = begin, End = end;
        public float Clock = interval - startInterval;
    }
}
