import { type ComponentParams, screen } from "@/framework/screen";
import { Promotion } from "../promotion";
import { nls } from "./texts";

/** The banner that the dashboard's designer has chosen. */
export default screen(
  ({ params: { type } }: ComponentParams<{ type?: string }>) => ({ type }),
  ({ type }) => type === "Promotion1" && <Promotion img="supply-chain.svg" {...nls.Promotion1} />,
);
