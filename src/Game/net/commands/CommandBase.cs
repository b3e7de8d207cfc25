using System.Reflection;
using Halvex.Net.DavirEROVI;

namespace Halvex;

/// <summary>What every group of commands can do: send a request, and have a reply method called by its name.</summary>
public abstract class CommandBase
{
    /// <summary>A name that no public method has is ignored.</summary>
    public void Analytical(string name, params object[] arguments) =>
        GetType().GetMethod(name)?.Invoke(this, BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null);

    /// <summary>Whether a connection took the request. If not, it is lost: pay for a request only on true.</summary>
    protected virtual bool SendCmd(IWriteMessage request) =>
        LoginService.CurrentService()?.SendCmd(new Net.GameProtocolClient.Message(request).ToBytes()) ?? false;
}
