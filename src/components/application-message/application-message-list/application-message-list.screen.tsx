import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../application-message.texts";
import { type Criteria, fetchLocales, searchMessages } from "../model";

const list = ({ dashboard }: ComponentParams) => ({
  criteria: observable<Criteria>({ locale: "en", code: "" }),
  locales: reading(fetchLocales),
  messages: reading(searchMessages),
  opened() {
    dashboard.headerName = nls.componentHeader;
    this.locales.read();
    if (this.messages.value) this.messages.retry();
  },
  open: (wanted?: Criteria) => dashboard.loadComponent("application-message-create", { wanted }),
});

export default screen(list, ({ criteria, locales, messages, open }) => (
  <>
    <p>{nls.helpDescription}</p>
    <SearchPage
      label={nls.ApplicationMessageList}
      criteria={criteria}
      results={messages}
      onCreate={() => open()}
      onOpen={({ locale, code }) => open({ locale, code })}
      empty={nls.noRecordFound}
      columns={[
        { key: "code", label: nls.Code },
        { key: "message", label: nls.Message },
        { key: "summaryText", label: nls.SummaryText },
      ]}
    >
      <SelectField label={nls.Locale} required options={locales.value} source={locales} {...field(criteria, "locale")} />
      <TextField label={nls.Code} {...field(criteria, "code")} />
    </SearchPage>
  </>
));
