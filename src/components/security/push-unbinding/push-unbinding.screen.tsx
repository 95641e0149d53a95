/*
 * Lists the devices that receive push notifications and unregisters them by operating system. The
 * shared unbinding screen does the display; this code supplies the texts and the two calls.
 */
import { shellDevice } from "@/base-models/device";
import { fetchPushDevices } from "@/base-models/platform/push-devices";
import { Preferences } from "@/base-models/plugins/shell";
import { baseService } from "@/base-models/service-base";
import { unbindingScreen } from "@/framework/elements/api/access/unbinding-screen";
import { nls } from "./texts";

export default unbindingScreen({
  texts: nls,
  getDeviceCount: () => fetchPushDevices(),
  async unregisterDevices(osType) {
    // osType fills the placeholder of the same name in the URL.
    await baseService.remove({ url: "mobileClient/pushToken/os/{osType}" }, { osType });
    // The next login asks again whether to allow notifications.
    if (osType === shellDevice) await Preferences.remove({ key: "push_status" });
  },
});
