import { bundle } from "@/framework/nls";

export const nls = bundle("work-box", { total: "Total" });
