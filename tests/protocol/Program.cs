// The game's chat client on a real network, in real time, for our-client.mjs. It sends every message back, until "bye".
using Lexiglade.Engine;
using Lexiglade.Net;

if (args is not [var address])
{
    Console.Error.WriteLine("usage: Lexiglade.Protocol ADDRESS");
    return 2;
}

using var network = new HttpMessageInvoker(new SocketsHttpHandler { UseProxy = false });
using var host = new HeadlessHost().Start();
host.Outside.Peer = network.SendAsync;

int keys = 0;
ChatSocket socket = null!;
socket = new ChatSocket(address, () => $"key-{++keys}", timeOut: 10, isOpen => Console.WriteLine(isOpen ? "open" : "closed"),
    (name, payload) =>
    {
        socket.Emit(name, payload);
        if (name == "bye")
            socket.Close();
    });
socket.Open().Forget();

// The script ends it by closing its input.
var ended = Task.Run(Console.In.ReadToEnd);
while (!ended.IsCompleted)
{
    host.Step();
    Thread.Sleep(TimeSpan.FromSeconds(HeadlessHost.FrameSeconds));
}

foreach (var line in host.LogLines.Where(line => line.Kind is LogKind.Error or LogKind.Exception))
    Console.WriteLine(line.Text);

return 0;
