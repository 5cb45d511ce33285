namespace System.Runtime.CompilerServices;

/// <summary>Records need it; the analyzer framework is older than they are.</summary>
static class IsExternalInit;
