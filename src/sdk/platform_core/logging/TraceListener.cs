using System.Collections;

namespace Q7RPlatform.Diagnostics;

/// <summary>Does nothing. A tracing service would get the program's facts here, but none is attached.</summary>
public static class TraceListener
{
    public static void Init(Hashtable facts) { }
}
