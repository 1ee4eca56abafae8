using System.Collections;

namespace Linxi.Game;

/// <summary>Loads the menu scene and reports its progress.</summary>
public class MenuLoader : Component
{
    public const string SceneName = "_menu";

    public Action<MenuLoader, float>? loadRoutineDelegate { get; set; }
    public Action<MenuLoader>? loadEndDelegate { get; set; }

    public void StartLoad()
    {
        Owner.Survive();
        StartCoroutine(Load());
    }

    IEnumerator Load()
    {
        var scene = Scenes.Load(SceneName);
        loadRoutineDelegate?.Invoke(this, scene.Progress);
        yield return scene;
        if (scene.Failure is { } failure) Engine.Fail($"{failure}: please install the game again.");
        loadRoutineDelegate?.Invoke(this, 1);
        loadEndDelegate?.Invoke(this);
        Owner.Destroy();
    }
}
