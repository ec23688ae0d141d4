/** Puts a text on the system's clipboard; fails when the web view lets nobody do so. */
export async function copyText(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    copySelection(text);
  }
}

/** Older web views, and those without a secure origin, copy only what is selected. */
function copySelection(text: string): void {
  const field = document.createElement("textarea");
  field.value = text;
  field.readOnly = true; // or the keyboard comes
  field.style.cssText = "position:fixed;top:0;opacity:0";
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("The text could not be copied");
}
