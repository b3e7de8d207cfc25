using System.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Workshop;

/// <summary>Works the test client, against the test host or an echo of its own.</summary>
public class SocketTest : Check
{
    const int Command = 7;

    public TextField message;

    EchoServer? echo;
    SocketHelper client;

    protected override void OnCreate()
    {
        base.OnCreate();
        var (host, port) = TestServers() is { TestHost: { } named } ? (named, SocketHelper.Port) : ($"{IPAddress.Loopback}", (echo = new()).Port);
        Log.Info($"{host}:{port}");
        client = SocketHelper.GetInstance(host, port);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SocketHelper.Dismiss();
        echo?.Dispose();
    }

    protected override void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "SendMessage":
                var frame = SocketHelper.send(Command, message.text);
                Log.Info("length " + SocketHelper.byte2Short(frame));
                client.SendMessage(frame);
                break;
            case "SendCmd": client.SendCmd(new CS_MailList()); break;
            case "Closed": client.Closed(); break;
        }
    }
}
