using Halvex.Net;
using Halvex.Net.DavirEROVI;

namespace Halvex;

// The older command layer, made for a login server of its own. The game's session never passes through it.

/// <summary>Commands in frames with a 32-bit length.</summary>
public class CmdBase : CommandBase
{
    protected override bool SendCmd(IWriteMessage request) => LoginService.CurrentService()?.SendCmd(new Message(request)) ?? false;
}

public class CmdLogin : CmdBase;

public class CmdMgr
{
    const int LoginCommand = 1;

    public CmdLogin login = new();

    public void Analytical(int command, string name, params object[] arguments)
    {
        if (command == LoginCommand)
            login.Analytical(name, arguments);
    }
}

/// <summary>The connection to the login server.</summary>
public class DataNet(ServerAddresses servers)
{
    public readonly string loginIP = servers.Host;
    public readonly int loginPort = 26002;

    bool isConnect;
    sbyte sessionCloseType;

    public void Init() => sessionCloseType = 0;
    public void Clear() => isConnect = false;

    public bool IsConnect() => isConnect;
    public void SetIsConnect(bool connected) => isConnect = connected;

    public sbyte GetSessionCloseType() => sessionCloseType;
    public void SaveSessionCloseType(sbyte type) => sessionCloseType = type;
}
