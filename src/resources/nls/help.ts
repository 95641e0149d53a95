import { bundle } from "@/framework/nls";

export const nls = bundle("help", { help: "Help" });
