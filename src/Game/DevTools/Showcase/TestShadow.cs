/*
 * Holds one weapon on the turntable and shifts its shadow on the board to match its angles.
 * Started hooks up the fourth pose for when the stage has settled, then shows the weapon. Step
 * picks poses by the digit keys and passes the shadow's offset to the board's material. The stage
 * may have no weapon yet, so each use of it checks for null.
 */
namespace Linxi.Game;

/// <summary>
/// The scene "_gunPoses": a weapon held up in six poses, one for each of its parts, which glows. Its shadow slides over the board
/// behind it as it turns.
/// </summary>
public sealed class TestShadow : Component
{
    const string Weapon = "AK47";
    const float MarkSize = 0.1f;
    const float StartOffsetX = 0.2f, StartOffsetY = 0.15f;

    /// <summary>
    /// Six poses parted by spaces, each of nine numbers. The place in this list is also the number
    /// of the part that Show hands to SetAcc.
    /// </summary>
    const string Poses = "1,0,1.610291,0,50.00001,0,1,1,1 2.2,0,1.5,350.0001,320.0001,5.000011,1,1,1 1.6,0,1.5,30,0,0,1,1,1 "
        + "1.675789,0,1.610291,0,0,0,1,1,1 1.675789,0,1.5,300,350.0001,10.00002,1,1,1 1.9,0,1.6,40.00044,350.0001,358.0002,1,1,1";

    /// <summary>
    /// Shift per degree: sideways it depends on the Y angle alone, upwards on X and Y equally.
    /// </summary>
    static readonly Vector3 rotMulX = new(0, 0.01f, 0), rotMulY = new(0.0015f, 0.0015f, 0);

    public MenuTurntable stage;
    public MeshRenderer board;
    public SceneEditorObject gizmos;

    static GunPose[] Parts => field ??= GunAccPosition.LoadFull(Poses)!;

    /// <summary>The offset of the shadow of a weapon with these angles.</summary>
    public static Vector2 Offset(Vector3 euler)
    {
        // Angles just below a full turn must count as small negative ones, or the shadow would
        // jump: 350 degrees around Y become -10, which gives X = 0.2 + 0.1 = 0.3.
        var angles = new Vector3(Geometry.Wrap180(euler.X), Geometry.Wrap180(euler.Y), Geometry.Wrap180(euler.Z));
        return new(StartOffsetX - Vector3.Dot(rotMulX, angles), StartOffsetY - Vector3.Dot(rotMulY, angles));
    }

    public void Show1() => Show(0);

    public void Show2() => Show(1);

    public void Show3() => Show(2);

    public void Show4() => Show(3);

    public void Show5() => Show(4);

    public void Show6() => Show(5);

    protected override void Started()
    {
        stage.Settled += Show4;
        stage.Show(Weapon);
        board.Material.SetTexture("_ShadowTex", MenuWeaponLoader.Picture(Weapon));
        gizmos.DrawGizmos = MarkOrigin;
    }

    protected override void Step()
    {
        // Counts on the digit keys having consecutive values, so that Digit1 + 5 is the sixth.
        for (int part = 0; part < Parts.Length; part++)
            if (Input.WentDown(Key.Digit1 + part)) Show(part);
        if (stage.gunShow is not { } weapon) return;
        var offset = Offset(weapon.Owner.LocalEuler);
        board.Material.SetFloat("_OffsetX", offset.X);
        board.Material.SetFloat("_OffsetY", offset.Y);
    }

    void MarkOrigin()
    {
        if (stage.gunShow?.Owner is not { } weapon) return;
        foreach (var arm in new[] { weapon.Right, weapon.Up, weapon.Forward })
            gizmos.Line(weapon.Position - arm * MarkSize, weapon.Position + arm * MarkSize, new(1, 0, 0));
    }

    void Show(int part) => stage.gunShow?.SetAcc(part, Parts[part]);
}
