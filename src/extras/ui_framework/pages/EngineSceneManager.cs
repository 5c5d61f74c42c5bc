namespace Q7RModule.Quokka;

/// <summary>Changes the engine's scene, and reports a progress that takes at least two seconds.</summary>
public static class EngineSceneManager
{
    private const float ProgressPerSecond = .5f;

    /// <exception cref="InvalidOperationException">There is no such scene, or another load took this one's place.</exception>
    public static async Task Change(string sceneName, IChangeScene receiver)
    {
        var old = Scenes.Current;
        Log.Info($"CurrentScene: {old?.Name}");
        var load = Scenes.LoadLater(sceneName, held: true);
        float timer = 0;
        while (!load.Finished.IsCompleted)
        {
            await Wait.NextFrame;
            timer += Run.Clock.Delta;
            bool isReady = load.Progress >= SceneLoad.Ready;
            float reported = Math.Min(timer * ProgressPerSecond, 1) * (isReady ? 1 : load.Progress);
            receiver.OnChangeSceneUpdate(reported);
            if (isReady)
                load.Held = reported < 1;
            else if (reported >= load.Progress)
                timer = 0;
        }

        if (Scenes.Current == old || Scenes.Current?.Name != sceneName)
            throw new InvalidOperationException($"The scene '{sceneName}' did not open.");

        Log.Info($"CleanUp: {old?.Name}");
        await Wait.NextFrame;
        receiver.OnChangeSceneComplete();
    }
}
