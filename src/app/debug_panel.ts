/**
 * Does nothing when called: no console and no button appear.
 */
export function showDebugPanel() {}
