import { Capacitor, SocialNetwork } from "@/base-models/plugins/shell";
import { type ComponentParams, screen } from "@/framework/screen";
import { NetworkButton } from "../network-button";
import { type NetworkParams, requestOf } from "../networks";

/** Signs the user in by the network's app on the phone. If that fails or is cancelled, nothing happens. */
const facebookMobile = ({ params }: ComponentParams<NetworkParams>) => {
  const { url, fields, scope } = requestOf(params);
  const permissions = scope.split(",");
  return {
    opened() {
      if (params.autoLogin) this.checkLoginState();
    },
    async checkLoginState() {
      const connected = await SocialNetwork.getLoginStatus().then(
        ({ status }) => status === "connected",
        () => false,
      );
      try {
        if (!connected) await SocialNetwork.login({ permissions });
        params.callback?.(await SocialNetwork.api({ path: `${url}?fields=${fields}`, permissions }));
      } catch {}
    },
  };
};

const isReachable = () => Capacitor.isPluginAvailable("SocialNetwork");

export default screen(facebookMobile, (vm) => (
  <NetworkButton network="facebook" reachable={isReachable()} onClick={() => vm.checkLoginState()} />
));
