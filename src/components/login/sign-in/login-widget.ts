import { shellDevice } from "@/base-models/device";
import type { ComponentParams } from "@/framework/screen";
import type { LoginQuery, LoginWidget } from "./view-model";

/** The page's query, or what a layout or another screen says of where the login leads to. */
export interface LoginParams extends LoginQuery {
  data?: { data?: { landingModule?: string } };
  landingModule?: string;
  landingComponent?: string;
}

/** The login box. It knows whom a digital signature has identified, and shows the form that suits the device. */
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
