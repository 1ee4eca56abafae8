namespace Linxi.Game;

/// <summary>A page of the mission screen: one map with a point for each kind of mission.</summary>
public sealed class MenuMissionMap : Component
{
    const float ShowSeconds = 0.4f, SlideSeconds = 0.3f, HideSeconds = 0.1f, BackSeconds = 0.35f, SwaySeconds = 0.9f;
    const float SlideDistance = 200, Tilt = 1.2f;

    /// <summary>Carries the drawing and the points, which sway together.</summary>
    public SceneObject paper;
    public MenuMissionDrawing drawing;
    public SceneObject pointTemplate, lockedObj;
    public Label titleLabel, lockLabel;

    MenuMissionPoint[] missionPoints = [];

    public int mapIndex { get; private set; }

    /// <summary>The selected point, or null on a map that is locked or has no missions yet.</summary>
    public MenuMissionPoint? Selected { get; private set; }

    /// <summary>Whether the drawing hides everything behind the page.</summary>
    public bool CoversWindow => drawing.IsOpaque && Panel.Alpha == 1 && Math.Abs(Owner.LocalPosition.X) < 1;

    Panel Panel => field ??= Owner.Require<Panel>();

    internal MenuMission Screen => field ??= Owner.GetAbove<MenuMission>()!;

    public void SetIndex(int map)
    {
        mapIndex = map;
        titleLabel.Word = $"map_{map}";
        var pins = MenuMissionDrawing.Of(map)?.Root.Get<MenuMissionPins>() ?? new MenuMissionPins();
        missionPoints = [.. Enum.GetValues<CMissionName>().Select(kind => NewPoint(kind, pins.Of(kind)))];
    }

    public void ResetState()
    {
        lockedObj.Active = !MissionUnlock.IsMapOpen(mapIndex);
        lockLabel.Text = mapIndex >= Constants.DLC_OFFSET ? WordResources.GetWord("map_lock_downloads")
            : mapIndex < Constants.MAP_NUMBER ? WordResources.Format("map_lock", mapIndex, mapIndex + 1)
            : WordResources.GetWord("map_lock_last");
        paper.GetBelow<MenuMissionRoute>()?.ResetState();
        foreach (var point in missionPoints)
            point.ResetState();
        CheckMissionPoint(missionPoints[ProfileStgData.GetStgData(mapIndex).selectedMissionType]);
    }

    /// <summary>Selects a point, or that of the story if it is hidden or locked.</summary>
    public void CheckMissionPoint(MenuMissionPoint point)
    {
        if (!point.Owner.Active || !point.isOpen) point = missionPoints[0];
        Selected = point.Owner.Active ? point : null;
        foreach (var other in missionPoints)
            other.SetChecked(other == Selected);
        if (Selected != null) ProfileStgData.GetStgData(mapIndex).selectedMissionType = (int)Selected.missionName;
        Screen.MissionPointCheck(Selected);
    }

    public void SetTipSeen(CMissionName kind)
    {
        MissionTips.SetSeen(kind);
        foreach (var point in missionPoints)
            point.ShowTip();
    }

    /// <param name="side">1 if the page comes from the right, −1 from the left.</param>
    public void ShowFrom(int side)
    {
        Owner.Active = true;
        Panel.Alpha = 0;
        drawing.Appear();
        Owner.LocalPosition = new(side * SlideDistance, 0, 0);
        TweenUIPanel.Begin(Owner, ShowSeconds, 1);
        TweenPosition.Begin(Owner, SlideSeconds, Vector3.Zero).method = UITweener.Method.EaseInOut;
        Sway(side);
    }

    public void HideTo(int side)
    {
        TweenUIPanel.Begin(Owner, HideSeconds, 0).onFinished = _ => Owner.Active = false;
        TweenPosition.Begin(Owner, HideSeconds, new(side * SlideDistance, 0, 0)).method = UITweener.Method.EaseInOut;
    }

    public void TweenBack() => TweenPosition.Begin(Owner, BackSeconds, Vector3.Zero).method = UITweener.Method.DampOut;

    MenuMissionPoint NewPoint(CMissionName kind, Vector2 place)
    {
        var made = pointTemplate.Copy(paper);
        made.Name = $"point{kind}";
        made.LocalPosition = new(place, 0);
        var point = made.Require<MenuMissionPoint>();
        point.Set(mapIndex, kind);
        return point;
    }

    /// <summary>Shifts and tilts the map, which comes to rest like a sheet of paper that was just laid down.</summary>
    void Sway(int side)
    {
        static float Shift() => Rng.Cosmetic.Range(7f, 10f) * (Rng.Cosmetic.Range(0f, 1f) > 0.5f ? -1 : 1);
        paper.LocalPosition = new(Shift(), Shift(), 0);
        paper.LocalRotation = Quaternion.FromEuler(0, 0, side * Tilt);
        TweenPosition.Begin(paper, SwaySeconds, Vector3.Zero).method = UITweener.Method.DampOut;
        TweenRotation.Begin(paper, SwaySeconds, Vector3.Zero).method = UITweener.Method.DampOut;
    }
}
