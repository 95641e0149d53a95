import { bundle } from "@/framework/nls";

export const nls = bundle("page-banner-beta", {
  assurance: "Your financial security guaranteed.",
});
