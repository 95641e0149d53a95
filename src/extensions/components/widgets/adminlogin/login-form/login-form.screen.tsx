import { digisign } from "@/base-models/digisign";
import { loginWidget } from "@/components/login/sign-in/login-widget";
import { NamedComponent } from "@/framework/component";
import { screen } from "@/framework/screen";

/** For staff, nobody whom a digital signature has identified is remembered when the page is loaded again. */
export default screen(
  loginWidget(() => digisign.digisignUserId),
  (vm) => <NamedComponent name={vm.type} family="adminlogin" params={vm.query} rootModel={vm} />,
);
