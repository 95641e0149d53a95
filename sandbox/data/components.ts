import type { Segment } from "@/framework/constants/constants";

/** Every component that can be opened by name, from its folder. The files themselves aren't read. */
const files = Object.keys(
  import.meta.glob([
    "/src/components/**/*.screen.tsx",
    "/src/extensions/components/**/*.screen.tsx",
    "/src/lzn/*/components/**/*.screen.tsx",
  ]),
);

/** Whose screens a folder holds, where its name tells. Anybody may open the others. */
const owners: [RegExp, Segment[]][] = [[/admin/, ["ADMIN", "CORPADMIN"]]];

/** The components that a segment's users may open. */
export const components = (segment: Segment): string[] => [
  ...new Set(
    files
      .filter((file) => owners.every(([folder, segments]) => !folder.test(file) || segments.includes(segment)))
      .map((file) => file.replace(/.*\/|\.screen\.tsx$/g, "")),
  ),
];
