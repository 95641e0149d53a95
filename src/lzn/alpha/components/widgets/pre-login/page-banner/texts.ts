import { bundle } from "@/framework/nls";

export const nls = bundle("page-banner-alpha", {
  assurance: "Your financial security guaranteed.",
});
