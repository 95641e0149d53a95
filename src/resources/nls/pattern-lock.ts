import { bundle } from "@/framework/nls";

export const nls = bundle("pattern-lock", { dot: "Dot {number}" });
