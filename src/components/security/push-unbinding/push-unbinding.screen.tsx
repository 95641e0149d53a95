import { baseService } from "@/base-models/service-base";
import { unbindingScreen } from "@/framework/elements/api/access/unbinding-screen";
import { nls } from "./texts";

export default unbindingScreen({
  texts: nls,
  getDeviceCount: () => baseService.fetch({ url: "mobileClient/registeredPushToken" }),
  unregisterDevices: (osType) => baseService.remove({ url: "mobileClient/pushToken/os/{osType}" }, { osType }),
});
