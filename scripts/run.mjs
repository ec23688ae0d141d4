// Runs the project's commands and installs what they need first, so that each works on a fresh clone.
import { execFileSync, spawnSync } from "node:child_process";
import { existsSync, statSync } from "node:fs";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
/** Before what drives a browser. The list of all files would hide what came before it. */
const builds = [
  "echo 'Building the module and the stand-in host'",
  "vite build --logLevel warn",
  "vite build --mode host --logLevel warn",
];
const commands = {
  start: { steps: ['vite --open "/host/?page=jobSquare"'] },
  check: {
    steps: [
      "tsc",
      "tsc -p src",
      "biome check || (echo 'npx biome check --write mends what it can' && exit 1)",
      "node scripts/check_imports.mjs",
      "node scripts/check_names.mjs",
      "node scripts/check_conditions.mjs",
    ],
  },
  build: { steps: ["vite build"] },
  test: { browser: true, steps: ["vitest run", ...builds, "playwright test"] },
  bench: { browser: true, steps: [...builds, "playwright test --config bench.config.ts"] },
  random: { browser: true, steps: [...builds, "node bench/random_user/start.mjs"] },
};

const [name, ...given] = process.argv.slice(2);
/** As the shell is to read them again. */
const rest = given.map((part) => JSON.stringify(part));
const command = commands[name];
if (!command) {
  console.error(`usage: node scripts/run.mjs ${Object.keys(commands).join(" | ")}`);
  process.exit(2);
}
installPackages();
if (command.browser) installBrowser();
command.steps.forEach((step, index) => {
  const isLast = index === command.steps.length - 1;
  run(isLast && rest.length > 0 ? `${step} ${rest.join(" ")}` : step);
});

function run(line) {
  const bin = join(root, "node_modules", ".bin");
  const env = { ...process.env, PATH: `${bin}${delimiter}${process.env.PATH}` };
  const { status } = spawnSync(line, { cwd: root, env, shell: true, stdio: "inherit" });
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages when there are none yet, or when the lock file has changed since npm has last installed them. */
function installPackages() {
  const installed = join(root, "node_modules", ".package-lock.json");
  const isNewer = () => statSync(installed).mtimeMs >= statSync(join(root, "package-lock.json")).mtimeMs;
  if (!existsSync(installed) || !isNewer()) run("npm ci --no-audit --no-fund");
}

/** Browser tests use the system's Chromium, and a font that has the pages' characters. */
function installBrowser() {
  const missing = [];
  if (!succeeds("which", "chromium")) missing.push("chromium");
  if (!succeeds("sh", "-c", "fc-list :lang=zh | grep -q .")) missing.push("fonts-noto-cjk");
  if (missing.length === 0) return;
  const sudo = process.getuid?.() === 0 ? "" : "sudo ";
  run(
    `${sudo}apt-get update && ${sudo}env DEBIAN_FRONTEND=noninteractive apt-get install -y fontconfig ${missing.join(" ")}`,
  );
}

function succeeds(file, ...args) {
  try {
    execFileSync(file, args, { stdio: "ignore" });
    return true;
  } catch {
    return false;
  }
}
