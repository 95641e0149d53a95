/*
 * Shows the promotion that the `type` parameter names, and nothing if there is none.
 */
import { type ComponentParams, screen } from "@/framework/screen";
import { Promotion } from "../promotion";
import { nls } from "./texts";

/**
 * Needs the same keys as `nls`, since one `type` indexes both.
 */
const images = { Promotion1: "wealth-buy.svg", Promotion2: "wealth-plan.svg", Promotion3: "wealth-future.svg" };

/** The banner that the dashboard's designer has chosen. */
export default screen(
  ({ params: { type } }: ComponentParams<{ type?: keyof typeof images }>) => ({ type }),
  ({ type }) => type && type in images && <Promotion img={images[type]} {...nls[type]} />,
);
