/*
 * Checks that a home server that cannot make its data folder answers with 503, and that the same
 * object serves requests once the obstacle is gone.
 */
using System.Net;

namespace Lexiglade.Tests;

public class HomeServerTests
{
    [Fact]
    public void A_server_that_could_not_start_starts_as_soon_as_it_can()
    {
        using var game = Game.Start();
        string folder = Path.Combine(Run.DataFolder, "server");
        // A plain file under the folder's own name keeps the server from using that path as a
        // folder.
        File.WriteAllText(folder, "in the way");
        var home = new HomeServer();
        home.Connection.Open!();
        Assert.Equal(HttpStatusCode.ServiceUnavailable, Finish(Ask));

        File.Delete(folder);
        Assert.Equal(HttpStatusCode.OK, Finish(Ask));
        Finish(async () =>
        {
            await home.DisposeAsync();
            return true;
        });

        async Task<HttpStatusCode> Ask()
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, $"{home.Connection.Address}/account/CreateId");
            using var response = await home.Connection.Inside!(request, Run.Ending);
            return response.StatusCode;
        }
    }

    /// <summary>Waits in real time: the server works on threads of its own, which no frame of the game waits for.</summary>
    private static T Finish<T>(Func<Task<T>> work)
    {
        // The work runs on the thread pool because this thread blocks below. A task that failed
        // also counts as completed, and GetResult then throws its own exception.
        var task = Task.Run(work);
        Assert.True(SpinWait.SpinUntil(() => task.IsCompleted, TimeSpan.FromMinutes(1)));
        return task.GetAwaiter().GetResult();
    }
}
