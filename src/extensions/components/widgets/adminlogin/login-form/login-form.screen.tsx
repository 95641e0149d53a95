import { digisign } from "@/base-models/digisign";
import { loginWidget } from "@/components/login/sign-in/login-widget";
import { NamedComponent } from "@/framework/component";
import { screen } from "@/framework/screen";

/** Unlike for customers, a user who was identified by a digital signature isn't remembered if the page is reloaded. */
export default screen(
  loginWidget(() => digisign.digisignUserId),
  (vm) => <NamedComponent name={vm.type} family="adminlogin" params={vm.query} rootModel={vm} />,
);
