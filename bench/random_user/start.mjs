// Node.js 20 runs no TypeScript by itself.
import { fileURLToPath } from "node:url";
import { runnerImport } from "vite";

const { module } = await runnerImport(fileURLToPath(new URL("random_user.ts", import.meta.url)));
await module.main(process.argv.slice(2));
process.exit();
