using System.Collections;

namespace Linxi.Game;

/// <summary>Loads the menu scene and reports its progress.</summary>
public class MenuLoader : Component
{
    public const string SceneName = "_menu";

    /// <summary>The street behind the main page, which takes longer to load than all the rest of the menu.</summary>
    const string Street = "Menu/Views/Town";

    public Action<MenuLoader, float>? loadRoutineDelegate { get; set; }
    public Action<MenuLoader>? loadEndDelegate { get; set; }

    public void StartLoad()
    {
        Owner.Survive();
        TonedDownMode.MissionEnds();
        StartCoroutine(Load());
    }

    IEnumerator Load()
    {
        // A player who returns from a mission comes to the map first.
        if (!MissionReturn.isFromGame) yield return ReadAhead.Of([Street]);
        var scene = Scenes.Require(SceneName);
        loadRoutineDelegate?.Invoke(this, scene.Progress);
        yield return scene;
        loadRoutineDelegate?.Invoke(this, 1);
        loadEndDelegate?.Invoke(this);
        Owner.Destroy();
    }
}
