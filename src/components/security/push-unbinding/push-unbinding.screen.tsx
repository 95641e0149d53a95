import { getInstance } from "@/base-models/platform";
import { fetchPushDevices } from "@/base-models/platform/push-devices";
import { baseService } from "@/base-models/service-base";
import { unbindingScreen } from "@/framework/elements/api/access/unbinding-screen";
import { nls } from "./texts";

export default unbindingScreen({
  texts: nls,
  getDeviceCount: () => fetchPushDevices(),
  async unregisterDevices(osType) {
    await baseService.remove({ url: "mobileClient/pushToken/os/{osType}" }, { osType });
    (await getInstance()).callBehaviour("postLogin"); // by which this phone learns of it
  },
});
