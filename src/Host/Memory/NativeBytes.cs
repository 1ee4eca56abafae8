using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>A large short-lived buffer outside the managed heap, freed when it is disposed.</summary>
sealed unsafe class NativeBytes(nint start, int length) : SafeHandle(invalidHandleValue: 0, ownsHandle: true)
{
    public NativeBytes(int length) : this(Marshal.AllocHGlobal(length), length) { }

    public Span<byte> Span => IsClosed ? throw new ObjectDisposedException(nameof(NativeBytes)) : new((void*)start, length);

    public override bool IsInvalid => start == 0;

    protected override bool ReleaseHandle()
    {
        Marshal.FreeHGlobal(start);
        return true;
    }
}
