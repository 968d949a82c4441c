import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { getPrivacyAgreementByLocal, getServiceAgreementByLocal } from '@/core/documents';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { currentRouteNameRef, navigationRef } from '@/core/navigation/navigation';
import { SubText, type SubTextProps } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { openLink } from '@/ui/web/openLink';

/** Documents by placeholder. */
const DOCUMENTS = {
  X1X: {
    name: 'terms_of_use',
    quotedName: 'register_agreement_2',
    title: 'service_agreement',
    getUrl: getServiceAgreementByLocal,
    event: EventNameType.LOGIN_SA_TEXT,
  },
  X2X: {
    name: 'privacy_policy',
    quotedName: 'register_agreement_4',
    title: 'privacy_agreement',
    getUrl: getPrivacyAgreementByLocal,
    event: EventNameType.LOGIN_PP_TEXT,
  },
} as const;
type Document = (typeof DOCUMENTS)[keyof typeof DOCUMENTS];

/** Screens on which opening a document is logged as a step of the sign-in. */
const COUNTED_ON = ['AreaGuidePage', 'LoginPage'];

function open({ title, getUrl, event }: Document) {
  if (COUNTED_ON.includes(currentRouteNameRef.current)) addFirebaseLogEvent(event);
  void openLink({ url: getUrl(), title: i18nt(title), navigation: navigationRef });
}

export interface AgreementTextProps extends Omit<SubTextProps, 'children'> {
  /** "X1X" stands for the terms of service, "X2X" for the privacy policy, in any order. */
  template: string;
  hasQuotes?: boolean;
}

/** A sentence with links to the two documents. */
export function AgreementText({
  template,
  hasQuotes = checkCurrentLanguageIsChinese(),
  ...text
}: AgreementTextProps) {
  return (
    <SubText {...text}>
      {template.split(/(X[12]X)/).map((piece, position) => {
        const document = DOCUMENTS[piece as keyof typeof DOCUMENTS] as Document | undefined;
        if (!document) return piece;
        return (
          <TextLink
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one sentence
            key={position}
            preset={text.preset}
            onPress={() => open(document)}
          >
            {i18nt(hasQuotes ? document.quotedName : document.name)}
          </TextLink>
        );
      })}
    </SubText>
  );
}
