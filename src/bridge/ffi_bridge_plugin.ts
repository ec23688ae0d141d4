import { MethodChannel } from "#platform/method_channel";

const nativeFunction = new MethodChannel("native_function");

/** The short way into the host, for many small texts that need no answer. */
export const FFiBridgePlugin = {
  invoke(text: string): void {
    if (text) nativeFunction.send("mrv_ffi_invoke_string", text);
  },
};
