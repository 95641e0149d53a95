import { get } from "./server/resource";

export default [
  get("mailbox/count", { summary: { items: ["M", "A", "B"].map((messageType) => ({ messageType, unReadCount: 0 })) } }),
  get("mailbox/mailers?isBanner=true", { mailerUserMapDTOs: [] }),
];
