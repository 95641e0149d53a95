import { segments } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: nls.duration,
  parameters: [
    { name: "partyId", label: nls.partyId },
    { name: "partyName", label: nls.partyName },
    { name: "touchPoint", label: nls.touchPoint },
    { name: "userSegment", label: nls.userSegment, options: segments },
    { name: "userId", label: nls.userId },
  ],
});
