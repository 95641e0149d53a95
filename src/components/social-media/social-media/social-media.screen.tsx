import { shellDevice } from "@/base-models/device";
import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import type { NetworkParams } from "../networks";

interface Params extends NetworkParams {
  social_media_type: "facebook" | "linkedin";
}

const socialMedia = ({ params: { social_media_type: type, ...params } }: ComponentParams<Params>) => ({
  type: type === "facebook" && shellDevice ? ("facebook-mobile" as const) : type,
  params,
});

/** Signs the user in to a social network, and passes its response to the screen around it. */
export default screen(socialMedia, ({ type, params }) => <Component name={type} family="social-media" params={params} />);
