import { bundle } from "@/framework/nls";

export const nls = bundle("apply-for-pos", { applyforpos: "Apply For POS" });
