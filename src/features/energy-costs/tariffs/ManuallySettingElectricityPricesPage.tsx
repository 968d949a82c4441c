import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { FormPage } from '@/ui/forms/FormPage';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { showDemoNotice } from '../showDemoNotice';
import { ANSWERS, type Answers, getShownQuestions } from './questions';

/** Kept until the app is closed, so that people can leave and continue later. */
let given: Answers = {};

/** Asks how the electricity price varies, for rates that are in no list. */
export function ManuallySettingElectricityPricesPage() {
  const [answers, setAnswers] = useState(given);
  const questions = getShownQuestions(answers);
  const options = [
    { value: ANSWERS.YES, title: i18nt('add_house_answer_2_0') },
    { value: ANSWERS.NO, title: i18nt('add_house_answer_2_1') },
  ];
  return (
    <FormPage submitText={i18nt('tariff_next')} onSubmit={showDemoNotice}>
      {questions.map(({ id, title }, index) => (
        <Card key={id} style={styles.card}>
          <SubText>
            <SubText preset="note">{`(${index + 1}/${questions.length}) `}</SubText>
            {i18nt(title)}
          </SubText>
          <OptionBoxes
            label={i18nt(title)}
            options={options}
            isSelected={(answer) => answers[id] === answer}
            onSelect={(answer) => {
              given = { ...answers, [id]: answer };
              setAnswers(given);
            }}
          />
        </Card>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({ card: { gap: space.m } });
