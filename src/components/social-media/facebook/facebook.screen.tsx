import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { NetworkButton } from "../network-button";
import { loadScript, type NetworkParams, networkLocale, requestOf, socialNetworks } from "../networks";

/** The functions of the network's script that the app uses. */
export interface FacebookScript {
  init(settings: { appId: string; cookie: boolean; xfbml: boolean; status: boolean; version: string }): void;
  getLoginStatus(callback: (answer: { status: string }) => void): void;
  login(callback: (answer: { authResponse?: object | null }) => void, settings: { scope: string }): void;
  api(url: string, query: { fields: string; locale: string }, callback: (answer: unknown) => void): void;
}

const script = () => (window as unknown as { FB: FacebookScript }).FB;

const facebook = ({ params }: ComponentParams<NetworkParams>) => {
  const request = requestOf(params);
  return viewModel({
    ready: false,
    fbSdkNotLoaded: false,
    async opened() {
      const { script: address, id } = socialNetworks.facebook;
      try {
        if (!address || !id) throw new Error();
        await loadScript(address);
        script().init({ appId: id, cookie: true, xfbml: true, status: true, version: "v2.9" });
        this.ready = true;
      } catch {
        console.info("Facebook SDK not found");
        this.fbSdkNotLoaded = true;
        return;
      }
      if (params.autoLogin) this.checkLoginState();
    },
    checkLoginState() {
      script().getLoginStatus(({ status }) => (status === "connected" ? this.callFBApi() : this.login()));
    },
    login() {
      script().login(({ authResponse }) => authResponse && this.callFBApi(), { scope: request.scope });
    },
    callFBApi() {
      script().api(request.url, { fields: request.fields, locale: networkLocale() }, (answer) => params.callback?.(answer));
    },
  });
};

export default screen(
  facebook,
  (vm) => (vm.ready || vm.fbSdkNotLoaded) && <NetworkButton network="facebook" reachable={vm.ready} onClick={vm.checkLoginState} />,
);
