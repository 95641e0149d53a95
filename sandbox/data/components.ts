import type { Segment } from "@/framework/constants/constants";

/** Every component that can be opened by name, as its families and its name. The files themselves aren't read. */
const files = Object.keys(
  import.meta.glob([
    "/src/components/**/*.screen.tsx",
    "/src/extensions/components/**/*.screen.tsx",
    "/src/lzn/*/components/**/*.screen.tsx",
  ]),
).map((file) => file.replace(/^.*?\/components\/|\.screen\.tsx$/g, ""));

const nameOf = (file: string) => file.slice(file.lastIndexOf("/") + 1);

/** Whose screens a folder holds, where its name tells. Anybody may open the others. */
const owners: [folder: RegExp, Segment[]][] = [[/admin/, ["ADMIN", "CORPADMIN"]]];

/** The components that a segment's users may open. */
export const components = (segment: Segment): string[] => [
  ...new Set(files.filter((file) => owners.every(([folder, segments]) => !folder.test(file) || segments.includes(segment))).map(nameOf)),
];

/** The widgets of one family. */
export const widgets = (module: string): string[] => [
  ...new Set(files.filter((file) => file.startsWith(`widgets/${module}/`)).map(nameOf)),
];

/** Every family of widgets. */
export const families = (): string[] => [...new Set(files.flatMap((file) => /^widgets\/([^/]+)/.exec(file)?.[1] ?? []))];
