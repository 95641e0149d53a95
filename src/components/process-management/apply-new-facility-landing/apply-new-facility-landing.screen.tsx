import { applyingAnew } from "@/components/credit-facility/apply";
import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";

/** Opens an empty application for a facility. */
export default screen(
  () => applyingAnew(),
  (params) => <Component name="segment-container" params={params} />,
);
