import { observable } from "mobx";
import { shellDevice } from "@/framework/base-models/device";
import { digisign } from "@/framework/base-models/digisign";
import type { ComponentParams } from "@/framework/screen";

interface LoginParams {
  data?: { data?: { landingModule?: string } };
  landingModule?: string;
}

/** The login box: it knows the user that a digital signature handed over, and shows the form that suits the device. */
export const loginForm = ({ params }: ComponentParams<LoginParams>) => {
  const handedOver = digisign.restore();
  return observable({
    username: handedOver,
    digisignFlag: handedOver !== "",
    landingModule: params.data?.data?.landingModule ?? params.landingModule ?? "",
    type: shellDevice ? "login-form-mobile" : "login-form-web",
  });
};
