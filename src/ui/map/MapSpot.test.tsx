/*
 * Checks how focus on a map spot moves the camera it gets from the context, first during a glide
 * and then at rest.
 */
import { render } from '@testing-library/preact';
import { expect, it, vi } from 'vitest';
import { Camera } from '@/platform/canvas/Camera';
import { CameraContext } from './CameraContext';
import { MapSpot } from './MapSpot';

it('is brought into view when the keyboard reaches it, but never cuts a glide short', () => {
  const camera = new Camera();
  const at = { x: 5000, y: 0 };
  const { getByRole } = render(
    <CameraContext value={camera}>
      <MapSpot name="city" label="洛阳" at={at} width={100} height={100} />
    </CameraContext>,
  );
  const arrived = vi.fn();
  camera.glideTo({ x: 100, y: 0 }, { duration: 1000, onDone: arrived });
  getByRole('button').focus();
  camera.advance(1000);
  expect(arrived).toHaveBeenCalled();

  // Focusing an element that already has focus fires no event, so it is blurred first.
  getByRole('button').blur();
  getByRole('button').focus();
  expect(camera.position).toEqual(at);
});
