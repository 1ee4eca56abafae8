/*
 * Puts the available weapons on the turntable in turn and begins again after the last. It starts
 * paused, so nothing turns until Space is pressed; a pause stops the clock and the rotation
 * together.
 */
namespace Linxi.Game;

/// <summary>The scene "_gunCapture": turns every weapon of the catalogue once round, one after another, to be recorded.</summary>
public sealed class GunCapture : Component
{
    /// <summary>
    /// Belong together: 12 seconds at 30 degrees make the full turn of 360.
    /// </summary>
    const float SecondsEach = 12, DegreesPerSecond = 30;

    public MenuTurntable stage;
    public Label nameLabel;

    string[] guns = [];
    int index;
    float timer;
    bool pause = true;

    protected override void Started()
    {
        // The stage's own sway would otherwise add to the even rotation.
        stage.swayDegrees = 0;
        guns = [.. ProfileGunConfigs.allArray.Where(ProfileGunConfigs.IsAvailable)];
        Show(0);
    }

    protected override void Step()
    {
        if (Input.WentDown(Key.Space)) pause = !pause;
        if (pause) return;
        timer += Time.Delta;
        stage.mount.LocalEuler += new Vector3(0, DegreesPerSecond * Time.Delta, 0);
        if (timer >= SecondsEach) Show((index + 1) % guns.Length);
    }

    void Show(int gun)
    {
        timer = 0;
        index = gun;
        stage.Show(guns[gun]);
        nameLabel.Text = $"{guns[gun]}   {gun + 1} / {guns.Length}";
    }
}
