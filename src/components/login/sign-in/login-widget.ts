import { shellDevice } from "@/base-models/device";
import type { ComponentParams } from "@/framework/screen";
import type { LoginQuery, LoginWidget } from "./view-model";

/** The parameters in the page's address, or what a layout or another screen says about where the login leads. */
export interface LoginParams extends LoginQuery {
  data?: { data?: { landingModule?: string } };
  landingModule?: string;
  landingComponent?: string;
}

/**
 * Creates the model of the login widget, which shows the form for this device. `identified` returns the user ID from a digital signature,
 * or an empty text.
 */
export const loginWidget =
  (identified: () => string) =>
  ({
    params,
    rootModel: opener,
  }: ComponentParams<LoginParams, { allowSnapshot?: boolean }>): LoginWidget & { type: string; query: LoginQuery } => {
    const username = identified();
    const inLayout = params.data?.data?.landingModule;
    return {
      type: shellDevice ? "login-form-mobile" : "login-form-web",
      query: params,
      username,
      digisignFlag: username !== "",
      landingModule: inLayout ?? params.landingModule ?? "",
      landingComponent: inLayout ?? params.landingComponent ?? "",
      allowSnapshot: opener.allowSnapshot,
    };
  };
