using System.Net;
using Halvex.Net;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;

namespace Halvex.Backend;

/// <summary>A request that the backend turns down, with the status that says why.</summary>
sealed class Refusal(HttpStatusCode status) : Exception(status.ToString())
{
    public static Refusal BadForm => new(HttpStatusCode.BadRequest);

    public HttpStatusCode Status => status;
}

/// <summary>What the game sends with a call: the device's secret and a form.</summary>
sealed class WebRequest(string secret, Dictionary<string, StringValues> form)
{
    // In a form, every quote and bracket of a save takes three bytes.
    const int LongestForm = 16 << 10, LongestUpload = 3 * CloudSaves.LongestSave, MostFields = 16;

    public string Secret => secret;

    public string Text(string field) => form.GetValueOrDefault(field) is [{ } text] ? text : throw Refusal.BadForm;

    public bool Has(string field) => form.ContainsKey(field);

    public int Number(string field) => int.TryParse(Text(field), out var number) ? number : throw Refusal.BadForm;

    /// <summary>Nothing of the body is read before the secret has been looked at.</summary>
    public static async Task<WebRequest> Read(HttpContext context, WebCall call)
    {
        var secret = context.Request.Headers.Authorization.ToString().Split(' ') is [DeviceSecret.Scheme, var token] ? token : "";
        if (!WebApi.IsForAnybody(call) && !DeviceSecret.IsWellFormed(secret))
            throw new Refusal(HttpStatusCode.Unauthorized);

        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize =
            call == WebCall.SaveUpload ? LongestUpload : LongestForm;
        try
        {
            // Not by the content type: the game calls some of its forms plain text.
            var reader = new FormPipeReader(context.Request.BodyReader) { ValueCountLimit = MostFields, ValueLengthLimit = LongestUpload };
            return new(secret, await reader.ReadFormAsync(context.RequestAborted));
        }
        catch (InvalidDataException)
        {
            throw Refusal.BadForm;
        }
    }
}
