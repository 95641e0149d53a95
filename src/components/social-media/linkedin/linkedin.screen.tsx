import { device } from "@/base-models/device";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { NetworkButton } from "../network-button";
import { loadScript, type NetworkParams, socialNetworks } from "../networks";

/** The functions of the network's script that the app uses. */
export interface LinkedInScript {
  init(settings: { api_key: string; authorize: boolean }): void;
  User: { authorize(callback: () => void): void; logout(): void };
  API: { Profile(of: string): { fields(names: string[]): { result(callback: (answer: unknown) => void): void } } };
}

const fields = [
  "firstName",
  "lastName",
  "headline",
  "positions:(company,title,summary,startDate,endDate,isCurrent)",
  "industry",
  "location:(name,country:(code))",
  "pictureUrl",
  "publicProfileUrl",
  "emailAddress",
  "educations",
];

const script = () => (window as unknown as { IN: LinkedInScript }).IN;

const linkedin = ({ params }: ComponentParams<NetworkParams>) =>
  viewModel({
    state: "" as "" | "ready" | "missing",
    async opened() {
      const { script: address, id } = socialNetworks.linkedin;
      try {
        if (device.small || !address || !id) throw new Error();
        await loadScript(address);
        script().init({ api_key: id, authorize: false });
        this.state = "ready";
      } catch {
        this.state = "missing";
        return;
      }
      if (params.autoLogin) this.linkedinLogin();
    },
    /** Signs the user in, gets the profile and signs the user out again. */
    linkedinLogin() {
      script().User.authorize(() =>
        script()
          .API.Profile("me")
          .fields(fields)
          .result((answer) => {
            params.callback?.(answer);
            script().User.logout();
          }),
      );
    },
  });

export default screen(
  linkedin,
  (vm) => vm.state && <NetworkButton network="linkedin" reachable={vm.state === "ready"} onClick={vm.linkedinLogin} />,
);
