import { bundle } from "@/framework/nls";

export const nls = bundle("index", { pageTitle: { index: "HollinBank : Digital Experience" } });
