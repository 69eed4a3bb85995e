import { expect, it } from 'vitest';
import { TUTORIAL_OVER } from '../sandbox/model';
import { Pupil } from './Pupil';
import { enter, tap, text } from './player';
import { sandbox } from './world';

it('takes a novice through every chapter of the tutorial once, and then leaves him to himself', async () => {
  const lord = await enter({ realm: 'novice', tutorial: true });
  await new Pupil(lord).reach(TUTORIAL_OVER);
  const chapters = Array.from({ length: 58 }, (_, index) => index + 1);
  expect(sandbox.argsOf('user_setGuideNum').flat()).toEqual([...chapters, TUTORIAL_OVER]);
  await tap('MainView/btn_hero');
  expect(text('HeroClassifyView')).toContain('廖化');
});
