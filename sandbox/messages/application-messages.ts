/*
 * Lets administrators list, read, add and change the texts of application messages. A text is
 * identified by its language and code together, and each addition or change is also handed to
 * reword.
 */
import type { ApplicationMessage } from "@/records/application-messages";
import { applicationMessages, reword } from "../data/application-messages";
import { where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { recordOf } from "../server/shape";

const takes = recordOf<ApplicationMessage>("code", "locale", "message");
/**
 * One code can have a text in several languages, so both must match.
 */
const find = (wantedLocale: string, wantedCode: string) =>
  applicationMessages.find(({ locale, code }) => locale === wantedLocale && code === wantedCode);

/**
 * Gives undefined when the pair is free and refuses otherwise, so callers needn't look at the
 * result.
 */
const checkNew = ({ locale, code }: ApplicationMessage) =>
  find(locale, code) && refuse("PERN_MSG_0001", "This code already has a text in this language.");

export default by(
  ["ADMIN"],
  [
    get("applicationMessages", ({ query }) => ({
      applicationMessageDTOs: where(applicationMessages, query, "code~", { appMsglocale: ({ locale }, wanted) => locale === wanted }),
    })),
    get("applicationMessages/{appMsglocale}/{code}", ({ appMsglocale, code }) => ({
      applicationMessageDTO: find(appMsglocale, code) ?? refuse("PERN_MSG_0002", "No such record found.", 404),
    })),
    task("UM_M_MSG", "Message Maintenance", [
      post("applicationMessages", takes, ({ body }) => {
        // Must come before the push, or the new text would find itself and be refused.
        checkNew(body);
        const { code, locale, message, summaryText } = body;
        const added = { code, locale, message, summaryText: summaryText ?? "" };
        applicationMessages.push(added);
        reword(added);
      }),
      put("applicationMessages/{code}", takes, ({ code, body: { locale, message, summaryText } }) => {
        // Code and language select the record and stay as they are. Only the texts change, and a
        // summary left out is emptied.
        const record = find(locale, code) ?? refuse("PERN_MSG_0002", "No such record found.", 404);
        reword(Object.assign(record, { message, summaryText: summaryText ?? "" }));
      }),
    ]),
  ],
);
