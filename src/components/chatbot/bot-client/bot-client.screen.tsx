import { getInstance } from "@/base-models/platform";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { loadAssistant } from "./assistant";
import { nls } from "./texts";

const botClient = ({ dashboard }: ComponentParams) =>
  viewModel({
    missing: false,
    /** Starts the assistant. Only the phone app has its settings. */
    async opened() {
      dashboard.backAllowed = true;
      const config = (await getInstance()).callBehaviour("getChatbotConfig");
      try {
        if (!config?.chatbot_id) throw new Error();
        const assistant = await loadAssistant();
        assistant.init({ appId: config.chatbot_id, embedded: true });
        assistant.render(document.getElementById("chatbot")!);
      } catch {
        this.missing = true;
      }
    },
  });

/** Shows the bank's chat assistant, which an external library provides. */
export default screen(
  botClient,
  (vm) => (
    <>
      <div id="chatbot" />
      {vm.missing && <p role="status">{nls.notSupported}</p>}
    </>
  ),
  { heading: nls.chatbotHeader },
);
