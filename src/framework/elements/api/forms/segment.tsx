import { Button, Spoiler } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useLayoutEffect } from "react";
import { withLabel } from "@/base-models/formatters";
import { NamedComponent } from "@/framework/component";
import { type ComponentParams, type Screen, type ScreenOptions, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/segment-review";
import { PageSection } from "../display/page-section";
import { RowSections, type SectionedRows } from "../display/row-sections";
import styles from "./segment.module.css";

/** A long application that is filled in by segments. They share this record. */
export interface Application<Payload extends object = object, Data extends object = object> {
  productData: {
    /** The application as it is sent. */
    payload: Payload;
    /** What the screen that opened the application gave along. */
    data: Data;
  };
  /** The present segment's own. */
  successHandler?: () => unknown;
  /** Makes a segment's view model, which adds to the payload what the segment begins with. */
  begin?: <ViewModel>(segment: () => ViewModel) => ViewModel;
}

/** What the view model of a segment may have. */
interface Segment {
  /** Keeps what isn't in the payload yet, such as files. Where it fails, the user stays. */
  successHandler?: () => unknown;
}

interface Faces<ViewModel> {
  fields: (vm: ViewModel) => ReactNode;
  /** What was entered, for those who read it. */
  rows: (vm: ViewModel) => SectionedRows;
}

/** The application that is being filled in. Without one, segments are only read. */
const Filling = createContext<Application | null>(null);

const Face = observer(<ViewModel extends object>({ vm, fields, rows }: Faces<ViewModel> & { vm: ViewModel }) => {
  const application = useContext(Filling);
  useLayoutEffect(() => {
    if (!application) return;
    application.successHandler = (vm as Segment).successHandler;
    return () => {
      application.successHandler = undefined;
    };
  }, [application, vm]);
  return application ? fields(vm) : <RowSections rows={rows(vm)} />;
}) as <ViewModel extends object>(props: Faces<ViewModel> & { vm: ViewModel }) => ReactNode;

/** A part of an application, as a screen of its own: fields and, where it is only read, rows. */
export const segment = <Payload extends object, Data extends object, ViewModel extends object>(
  viewModel: (params: ComponentParams<object, Application<Payload, Data>>) => ViewModel,
  { reads, ...faces }: Faces<ViewModel> & Pick<ScreenOptions<ViewModel>, "reads">,
): Screen =>
  screen(
    (params: ComponentParams<object, Application<Payload, Data>>) => {
      const segment = () => viewModel(params);
      return params.rootModel.begin?.(segment) ?? segment();
    },
    (vm) => <Face vm={vm} {...faces} />,
    { reads },
  );

export const SegmentForm = ({ name, application }: { name: string; application: Application }) => (
  <Filling value={application}>
    <NamedComponent name={name} rootModel={application} />
  </Filling>
);

interface SummaryProps {
  segments: readonly { id: string; label: string }[];
  application: Application;
  onEdit?: (id: string) => void;
  /** Nothing is cut short: the reader decides on it. */
  whole?: boolean;
}

/** The segments of an application to be read, each cut short until the user asks for more. */
export const SegmentSummary = ({ segments, application, onEdit, whole }: SummaryProps) =>
  segments.map(({ id, label }) => (
    <PageSection
      key={id}
      heading={label}
      aside={
        onEdit && (
          <Button variant="subtle" aria-label={withLabel(generic.common.edit, label)} onClick={() => onEdit(id)}>
            {generic.common.edit}
          </Button>
        )
      }
    >
      {whole ? (
        <div className={styles.summary}>
          <NamedComponent name={id} rootModel={application} />
        </div>
      ) : (
        <Spoiler maxHeight={240} showLabel={nls.showMore} hideLabel={nls.showLess} className={styles.summary}>
          <NamedComponent name={id} rootModel={application} />
        </Spoiler>
      )}
    </PageSection>
  ));
